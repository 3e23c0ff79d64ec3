namespace Engine.Canvas.Sequences;

/// <summary>Lets time pass.</summary>
public sealed class WaitStep : SequenceStep
{
    /// <summary>Seconds to wait; less than none is none. A change counts from the next play on.</summary>
    public float Interval { get; set; }

    /// <inheritdoc/>
    protected override float Length => Interval;
}
