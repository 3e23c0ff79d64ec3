namespace Engine.Canvas.Sequences;

/// <summary>Runs code at a moment. It keeps still when the sequence plays backwards or jumps.</summary>
public class CallStep(Action? action = null) : SequenceStep
{
    /// <summary>What happens at the moment.</summary>
    protected virtual void Call() => action?.Invoke();

    /// <inheritdoc/>
    protected sealed override void OnStart()
    {
        if (!Sequence.IsJumping)
            Call();
    }
}
