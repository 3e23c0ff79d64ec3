namespace Engine.Canvas.Sequences;

/// <summary>Lets time pass.</summary>
public sealed class WaitStep : SequenceStep
{
    /// <summary>Seconds to wait; below 0 counts as 0. A change counts from the next play on.</summary>
    public float Interval { get; set; }

    /// <inheritdoc/>
    protected override float Length => Interval;
}
