/*
 * Stands still between calls of Pass, which moves the clock first and then rings the running
 * timers in the order they were made. Due time and period are not kept, so a timer rings even if
 * its moment has not come, and the callback has to compare the clock itself.
 */
namespace Velmora.Foundation.Tests.Notifications;

/// <summary>Time that passes when a test says so. Its timers ring whenever it has moved.</summary>
sealed class HandTime : TimeProvider
{
    readonly List<HandTimer> timers = [];
    DateTimeOffset now = DateTimeOffset.UtcNow;

    public override DateTimeOffset GetUtcNow() => now;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new HandTimer(() => callback(state));
        timer.Change(dueTime, period);
        timers.Add(timer);
        return timer;
    }

    public void Pass(TimeSpan span)
    {
        now += span;
        // A callback must not create a timer, since a list that grows ends this loop with an
        // exception. Changing or disposing one just sets flags.
        foreach (var timer in timers)
            timer.Ring();
    }

    sealed class HandTimer(Action ring) : ITimer
    {
        bool isRunning;
        bool isDisposed;

        public void Ring()
        {
            if (isRunning && !isDisposed)
                ring();
        }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // A due time of zero runs too; just the infinite one stops the timer.
            isRunning = dueTime != Timeout.InfiniteTimeSpan;
            return !isDisposed;
        }

        public void Dispose() => isDisposed = true;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
