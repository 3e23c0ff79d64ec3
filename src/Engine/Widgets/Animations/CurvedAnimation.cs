namespace Engine.Widgets.Animations;

/// <summary>Bends an animation by a curve, with another one for the way back. No curve leaves it straight. A curve may lead out of 0 to 1.</summary>
public sealed class CurvedAnimation(AnimationController progress, Func<float, float>? curve, Func<float, float>? reverseCurve = null) : IAnimation<float>
{
    /// <inheritdoc/>
    public float Value
    {
        get
        {
            var value = progress.Value;
            return (progress.IsWayBack ? reverseCurve : curve)?.Invoke(value) ?? value;
        }
    }
}
