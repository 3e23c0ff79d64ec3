using Game.Domain.Projectiles;

namespace Game.ECS.Components.Projectiles;

/// A bullet, a rocket or a grenade on its way. What it does, it does when it arrives.
public struct ProjectileComponent
{
    public ProjectileModel model;

    /// Who sent it.
    public Entity sourceId;

    public Transform transform;
    public Vector3 startPosition;
    public Vector3 targetPosition;

    /// 0 at the start, 1 at the target.
    public float travel;

    public bool reached;

    /// As a share: 0.5 is half as fast again.
    public float additionalSpeedMultiplier;
}
