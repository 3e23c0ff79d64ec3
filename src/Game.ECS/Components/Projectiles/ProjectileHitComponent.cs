using Velmora.Numerics;

namespace Game.ECS.Components.Projectiles;

/// Whom a projectile hurts when it arrives. Take the list from <see cref="Systems.Projectiles.ProjectileSpawnSystem.AddHits"/>: it is used again.
public struct ProjectileHitComponent
{
    /// Whom it flies at.
    public Entity closestEntityId;

    public List<HitData> hits;
}

public readonly record struct HitData(Entity EntityId, BigDouble Damage, bool IsCritical);
