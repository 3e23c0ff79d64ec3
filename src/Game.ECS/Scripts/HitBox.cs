namespace Game.ECS.Scripts;

/// Tells whose body a collider is part of.
public sealed class HitBox : Component
{
    public EntityProvider? entityProvider;

    /// Whether a hit here counts as a critical one.
    public bool isCritical;
}
