using Game.Domain.Projectiles;

namespace Game.ECS.Components.Projectiles;

/// <summary>A bullet, a rocket or a grenade on its way. All its effects happen when it arrives.</summary>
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

    /// <summary>As a share: 0.5 is one and a half times the speed.</summary>
    public float additionalSpeedMultiplier;
}
