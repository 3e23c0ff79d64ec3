namespace Game.ECS.Components.Effects;

/// <summary>An effect that is shown for a while.</summary>
public struct TimedEffectComponent
{
    /// <summary>The hero or unit that the effect is shown on, if any.</summary>
    public Entity targetEntity;

    /// <summary>Seconds left.</summary>
    public float delay;
}
