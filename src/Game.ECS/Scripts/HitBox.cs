using Engine.Physics;

namespace Game.ECS.Scripts;

/// Tells whose body a collider is part of.
public sealed class HitBox : Component
{
    public EntityProvider? entityProvider;

    /// Whether a hit here counts as a critical one.
    public bool isCritical;

    /// Whom a collider belongs to. Walls and the ground belong to nobody.
    public static bool TryGetEntity(Collider collider, out Entity entity, out bool isCritical)
    {
        var box = collider.Object.Get<HitBox>();
        (entity, isCritical) = (box?.entityProvider?.Entity ?? Entity.Invalid, box is { isCritical: true });
        return World.Default.IsLive(entity);
    }
}
