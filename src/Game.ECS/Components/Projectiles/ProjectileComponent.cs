using Game.Domain.Projectiles;

namespace Game.ECS.Components.Projectiles;

/// <summary>A bullet, a rocket or a grenade on its way. What it does, it does when it arrives.</summary>
public struct ProjectileComponent
{
    public ProjectileModel model;

    /// <summary>Who sent it.</summary>
    public Entity sourceId;

    public Transform transform;
    public Vector3 startPosition;
    public Vector3 targetPosition;

    /// <summary>0 at the start, 1 at the target.</summary>
    public float travel;

    public bool reached;

    /// <summary>As a share: 0.5 is half as fast again.</summary>
    public float additionalSpeedMultiplier;
}
