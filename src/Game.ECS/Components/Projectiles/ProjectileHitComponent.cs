using Velmora.Numerics;

namespace Game.ECS.Components.Projectiles;

/// <summary>Whom a projectile hurts when it arrives. Take the list from <see cref="Systems.Projectiles.ProjectileSpawnSystem.AddHits"/>: it is used again.</summary>
public struct ProjectileHitComponent
{
    /// <summary>Whom it flies at.</summary>
    public Entity closestEntityId;

    public List<HitData> hits;
}

public readonly record struct HitData(Entity EntityId, BigDouble Damage, bool IsCritical);
