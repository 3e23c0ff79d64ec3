using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using Engine.Hosting;

namespace Engine.Tasks;

/// <summary>Resumes the game's tasks once a frame, in the order in which they began to wait. Other threads may call <see cref="Post"/>, and nothing else.</summary>
public sealed class TaskLoop(Clock clock) : SynchronizationContext, IDisposable
{
    static TaskLoop? entered;

    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted = new();
    readonly List<Waiter> waiters = [];
    SynchronizationContext? outer;
    ExceptionDispatchInfo? failedCondition;

    internal static TaskLoop Entered => entered ?? throw new InvalidOperationException("Nothing can be awaited here, because no task loop was entered");

    // Whether a completion was completed since the loop last looked.
    internal static bool HasNewCompletion { get; set; }

    internal Clock Clock => clock;

    /// <summary>Makes this the loop of everything that the calling thread awaits, until the result is disposed. What still waits then never goes on.</summary>
    public IDisposable Enter()
    {
        entered = this;
        outer = Current;
        SetSynchronizationContext(this);
        TaskScheduler.UnobservedTaskException += LogUnobserved;
        return this;
    }

    /// <summary>Makes the calls that were posted, then resumes the tasks that are due. What is posted or begins to wait meanwhile has its turn in the next frame at the earliest.</summary>
    public void Run()
    {
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var next); left--)
            MakeCall(next.Call, next.State);

        HasNewCompletion = false;
        var count = waiters.Count;
        for (var i = 0; i < count; i++)
            ResumeIfOver(i);

        // A task that went on may have completed what an earlier one waits for. That one need not lose a frame.
        while (HasNewCompletion)
        {
            HasNewCompletion = false;
            for (var i = 0; i < count; i++)
                if (waiters[i].Wait.IsForCompletion)
                    ResumeIfOver(i);
        }
        waiters.RemoveAll(static waiter => waiter.Continuation == null);
    }

    /// <summary>Has a call made by the loop in a coming frame. Any thread may ask.</summary>
    public override void Post(SendOrPostCallback d, object? state) => posted.Enqueue((d, state));

    void IDisposable.Dispose()
    {
        TaskScheduler.UnobservedTaskException -= LogUnobserved;
        SetSynchronizationContext(outer);
        entered = null;
        waiters.Clear();
        posted.Clear();
    }

    internal void Add(FrameWait wait, Action continuation) => waiters.Add(new Waiter(wait, continuation));

    // Hands the exception of a condition to the task that waited for it, which is the one that goes on now.
    internal void ThrowFailedCondition()
    {
        var failure = failedCondition;
        failedCondition = null;
        failure?.Throw();
    }

    void ResumeIfOver(int index)
    {
        var (wait, continuation) = waiters[index];
        if (continuation == null || !IsOver(wait))
            return;
        waiters[index] = default;
        continuation();
    }

    bool IsOver(in FrameWait wait)
    {
        try
        {
            return wait.IsOver(clock);
        }
        catch (Exception exception)
        {
            failedCondition = ExceptionDispatchInfo.Capture(exception);
            return true;
        }
    }

    static void MakeCall(SendOrPostCallback call, object? state)
    {
        try
        {
            call(state);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "A posted call failed");
        }
    }

    // This comes from the thread that collects garbage.
    void LogUnobserved(object? sender, UnobservedTaskExceptionEventArgs lost) =>
        Post(static exception => Log.Exception((Exception)exception!, "A task that nobody awaits failed"), lost.Exception);

    readonly record struct Waiter(FrameWait Wait, Action? Continuation);
}
