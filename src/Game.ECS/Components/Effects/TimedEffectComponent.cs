namespace Game.ECS.Components.Effects;

/// An effect that is shown for a while.
public struct TimedEffectComponent
{
    /// Whom it is about, if anybody.
    public Entity targetEntity;

    /// Seconds left.
    public float delay;
}
