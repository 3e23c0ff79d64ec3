using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// <summary>A hit on a hero. The barricade damage counts only when neither a unit nor an ability's projectile has one of its own.</summary>
public readonly record struct HeroDamageRequest(
    Entity HeroId, Entity UnitDealerId, Entity ProjectileSourceId, BigDouble Damage, BigDouble BarricadeDamage, Vector3 ImpactPosition,
    bool DamageThroughCover = false);
