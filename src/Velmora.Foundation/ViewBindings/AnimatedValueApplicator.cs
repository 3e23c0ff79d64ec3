using Engine.Canvas;
using Engine.ViewBinding;
using Velmora.UI;

namespace Velmora.ViewBindings;

/// <summary>Moves a value of an element towards a variable instead of letting it jump. The first value of each state is there at once.</summary>
public abstract class AnimatedValueApplicator<TTarget> : ComponentApplicator<TTarget, ViewVariableFloat>, IAutoViewListener, ICanvasUpdate where TTarget : Element
{
    const float Negligible = 1e-6f;

    bool hasValue;
    float targetValue;
    float unitsPerSecond;
    float remainingDelay;

    /// <summary>Seconds that a rise takes.</summary>
    public float PositiveAnimationDuration { get; set; } = 0.2f;

    /// <summary>Seconds that a fall takes.</summary>
    public float NegativeAnimationDuration { get; set; } = 0.2f;

    /// <summary>Seconds before the value begins to move.</summary>
    public float Delay { get; set; } = 0.2f;

    /// <inheritdoc/>
    public void Activate()
    {
        hasValue = false;
        Apply();
    }

    /// <inheritdoc/>
    public void Deactivate() => Jump();

    /// <inheritdoc/>
    public sealed override void Apply(TTarget target, ViewVariableFloat source)
    {
        targetValue = source.Value;
        var way = targetValue - Read(target);
        var seconds = way > 0 ? PositiveAnimationDuration : NegativeAnimationDuration;
        if (!IsLive || !hasValue || seconds < Negligible)
            Jump();
        else
            (unitsPerSecond, remainingDelay) = (MathF.Abs(way) / seconds, Delay);
        hasValue = IsLive;
    }

    /// <summary>Runs every frame in real time.</summary>
    public void Update(float seconds)
    {
        if (unitsPerSecond == 0)
            return;
        if (remainingDelay > 0)
        {
            remainingDelay -= seconds;
            return;
        }
        var way = targetValue - Read(Target);
        var step = unitsPerSecond * seconds;
        if (MathF.Abs(way) <= step + Negligible)
            Jump();
        else
            Write(Target, Read(Target) + MathF.CopySign(step, way));
    }

    /// <summary>The value that is seen now.</summary>
    protected abstract float Read(TTarget target);

    /// <summary>Shows a value.</summary>
    protected abstract void Write(TTarget target, float value);

    void Jump()
    {
        unitsPerSecond = 0;
        Write(Target, targetValue);
    }
}
