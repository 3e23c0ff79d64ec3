using Engine.Physics;

namespace Game.ECS.Scripts;

/// <summary>Tells whose body a collider is part of.</summary>
public sealed class HitBox : Component
{
    public EntityProvider? entityProvider;

    /// <summary>Whether a hit here counts as a critical one.</summary>
    public bool isCritical;

    /// <summary>Whom a collider belongs to. Walls and the ground belong to nobody.</summary>
    public static bool TryGetEntity(Collider collider, out Entity entity, out bool isCritical)
    {
        var box = collider.Object.Get<HitBox>();
        (entity, isCritical) = (box?.entityProvider?.Entity ?? Entity.Invalid, box is { isCritical: true });
        return World.Default.IsLive(entity);
    }
}
