namespace Engine.Tasks;

/// <summary>What a task can await. A wait that is over already lets the task go on at once.</summary>
public static class Wait
{
    /// <summary>Waits for the next frame, whatever steps this one still has. Whoever adds up the time in such a loop needs the clock's FrameSeconds.</summary>
    public static FrameWait NextFrame() => Frames(1);

    /// <summary>Waits for a number of frames.</summary>
    public static FrameWait Frames(int count) => new(WaitKind.Frames, TaskLoop.Entered.Clock.FrameCount + count);

    /// <summary>Waits for scaled seconds. They stand still while the game is paused.</summary>
    public static FrameWait Seconds(double seconds) => new(WaitKind.Time, TaskLoop.Entered.Clock.Time + seconds);

    /// <summary>Waits for seconds that also pass while the game is paused.</summary>
    public static FrameWait RealSeconds(double seconds) => new(WaitKind.UnscaledTime, TaskLoop.Entered.Clock.UnscaledTime + seconds);

    /// <summary>Waits until a condition holds. It is asked once a frame; an exception of it gets to the task.</summary>
    public static FrameWait Until(Func<bool> condition) => new(WaitKind.Condition, subject: condition);

    /// <summary>Waits until a condition holds, but only for so many seconds, which also pass while the game is paused.</summary>
    public static FrameWait Until(Func<bool> condition, double mostSeconds)
    {
        var clock = TaskLoop.Entered.Clock;
        var end = clock.UnscaledTime + mostSeconds;
        return Until(() => condition() || clock.UnscaledTime >= end);
    }
}
