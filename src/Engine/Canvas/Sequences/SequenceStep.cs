namespace Engine.Canvas.Sequences;

/// <summary>Something that happens in a sequence: at a moment, or over a time.</summary>
public abstract class SequenceStep
{
    float start;
    float length;
    bool hasBegun;
    bool hasEnded;

    /// <summary>Seconds to wait before it begins.</summary>
    public float Delay { get; set; }

    /// <summary>Whether it runs beside the step before instead of after everything before. Its delay counts from there.</summary>
    public bool Join { get; set; }

    /// <summary>The sequence that plays it.</summary>
    protected AnimationSequence Sequence { get; private set; } = null!;

    /// <summary>Seconds that it takes. The sequence asks when play starts.</summary>
    protected virtual float Length => 0;

    /// <summary>Runs when play starts from the beginning, while everything still stands as it did before.</summary>
    protected virtual void OnPrepare() { }

    /// <summary>Runs when play comes to the step. It does not run when the sequence plays backwards.</summary>
    protected virtual void OnStart() { }

    /// <summary>Shows a part of the step: 0 is its beginning, 1 its end. An ease may go beyond.</summary>
    protected virtual void OnProgress(float progress) { }

    /// <summary>Puts everything that the step touches back to how it is at the sequence's beginning.</summary>
    protected virtual void OnReset() => OnProgress(0);

    // Has whatever looks different afterwards remember how it looked at first.
    private protected virtual void KeepLook() { }

    /// <summary>Takes its place on the timeline and tells where it ends.</summary>
    internal float Prepare(AnimationSequence sequence, float earliest)
    {
        Sequence = sequence;
        KeepLook();
        OnPrepare();
        (start, length) = (earliest + MathF.Max(0, Delay), MathF.Max(0, Length));
        return start + length;
    }

    internal void Reset()
    {
        hasBegun = hasEnded = false;
        OnReset();
    }

    internal void PlayForward(float time)
    {
        if (hasEnded || time < start)
            return;
        if (!hasBegun)
        {
            hasBegun = true;
            OnStart();
            if (!hasBegun)
                return; // code that it ran has the sequence begin anew
        }
        hasEnded = time >= start + length;
        OnProgress(hasEnded ? 1 : (time - start) / length);
    }

    internal void PlayBackwards(float time)
    {
        if (!hasBegun || time > start + length)
            return;
        (hasBegun, hasEnded) = (time > start, false);
        OnProgress(hasBegun ? (time - start) / length : 0);
    }
}
