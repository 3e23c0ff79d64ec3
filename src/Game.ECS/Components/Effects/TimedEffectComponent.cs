namespace Game.ECS.Components.Effects;

/// <summary>An effect that is shown for a while.</summary>
public struct TimedEffectComponent
{
    /// <summary>Whom it is about, if anybody.</summary>
    public Entity targetEntity;

    /// <summary>Seconds left.</summary>
    public float delay;
}
