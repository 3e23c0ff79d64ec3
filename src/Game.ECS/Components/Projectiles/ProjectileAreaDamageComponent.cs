using Velmora.Numerics;

namespace Game.ECS.Components.Projectiles;

/// <summary>The projectile explodes when it arrives.</summary>
public struct ProjectileAreaDamageComponent
{
    public BigDouble damage;

    /// <summary>The share of damage that is added for everyone caught in the blast.</summary>
    public BigDouble areaCountDamageMultiplier;

    public LayerMask hitLayer;
    public float radius;
    public bool ignoreCritical;
}
