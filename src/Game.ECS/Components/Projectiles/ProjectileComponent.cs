using Game.Domain.Projectiles;

namespace Game.ECS.Components.Projectiles;

/// A bullet, a rocket or a grenade on its way. What it does, it does when it arrives.
public struct ProjectileComponent
{
    /// Where a fighter is struck of whom only the place is known.
    public static Vector3 AboveFeet => new(0, 0.5f, 0);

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
