using Velmora.Numerics;

namespace Game.ECS.Components.Projectiles;

/// The projectile explodes when it arrives.
public struct ProjectileAreaDamageComponent
{
    public BigDouble damage;

    /// The share of damage that is added for everyone caught in the blast.
    public BigDouble areaCountDamageMultiplier;

    public LayerMask hitLayer;
    public float radius;
    public bool ignoreCritical;
}
