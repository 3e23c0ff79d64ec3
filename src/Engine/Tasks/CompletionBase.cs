using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Engine.Tasks;

/// <summary>What completions with and without a result have in common.</summary>
public abstract class CompletionBase : ICriticalNotifyCompletion
{
    ExceptionDispatchInfo? failure;

    private protected CompletionBase() { }

    /// <summary>Whether it was set, has failed or was cancelled.</summary>
    public bool IsCompleted { get; private set; }

    /// <summary>Makes every await throw an exception.</summary>
    public void Fail(Exception exception)
    {
        Complete();
        failure = ExceptionDispatchInfo.Capture(exception);
    }

    /// <summary>Makes every await end its task as cancelled.</summary>
    public void Cancel() => Fail(new TaskCanceledException());

    /// <inheritdoc/>
    public void OnCompleted(Action continuation) => UnsafeOnCompleted(continuation);

    /// <inheritdoc/>
    public void UnsafeOnCompleted(Action continuation) => TaskLoop.Entered.Add(new FrameWait(WaitKind.Completion, subject: this), continuation);

    private protected void Complete()
    {
        if (IsCompleted)
            throw new InvalidOperationException("A completion can be completed only once");
        IsCompleted = true;
        TaskLoop.HasNewCompletion = true;
    }

    private protected void ThrowFailure() => failure?.Throw();
}
