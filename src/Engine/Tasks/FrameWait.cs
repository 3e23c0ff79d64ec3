using System.Runtime.CompilerServices;
using Engine.Hosting;

namespace Engine.Tasks;

/// <summary>Something that the frame loop looks at once a frame, until it is over.</summary>
public readonly struct FrameWait : ICriticalNotifyCompletion
{
    readonly WaitKind kind;
    readonly double end;
    readonly object? subject;

    internal FrameWait(WaitKind kind, double end = 0, object? subject = null) => (this.kind, this.end, this.subject) = (kind, end, subject);

    /// <summary>Whether there is nothing left to wait for.</summary>
    public bool IsCompleted => IsOver(TaskLoop.Entered.Clock);

    /// <summary>Lets "await" take the wait as it is.</summary>
    public FrameWait GetAwaiter() => this;

    /// <summary>Ends the wait.</summary>
    public void GetResult() => TaskLoop.Entered.ThrowFailedCondition();

    /// <inheritdoc/>
    public void OnCompleted(Action continuation) => UnsafeOnCompleted(continuation);

    /// <inheritdoc/>
    public void UnsafeOnCompleted(Action continuation) => TaskLoop.Entered.Add(this, continuation);

    internal bool IsForCompletion => kind == WaitKind.Completion;

    internal bool IsOver(Clock clock) => kind switch
    {
        WaitKind.Frames => clock.FrameCount >= end,
        WaitKind.Time => clock.Time >= end,
        WaitKind.UnscaledTime => clock.UnscaledTime >= end,
        WaitKind.Condition => ((Func<bool>)subject!)(),
        _ => ((CompletionBase)subject!).IsCompleted,
    };
}

enum WaitKind
{
    Frames,
    Time,
    UnscaledTime,
    Condition,
    Completion,
}
