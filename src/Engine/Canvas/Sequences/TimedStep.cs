namespace Engine.Canvas.Sequences;

/// <summary>A step that changes something over a time.</summary>
public abstract class TimedStep : SequenceStep
{
    /// <summary>Seconds that the change takes.</summary>
    public float Seconds { get; set; }

    /// <summary>How the change spends them.</summary>
    public Ease Ease { get; set; }

    /// <inheritdoc/>
    protected sealed override float Length => Seconds;

    /// <summary>Shows a part of the change: 0 is its beginning, 1 its end. It may go beyond.</summary>
    protected abstract void Show(float part);

    /// <inheritdoc/>
    protected sealed override void OnProgress(float progress) => Show(Ease.At(progress));
}
