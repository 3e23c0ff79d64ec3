using Velmora.Numerics;

namespace Game.ECS.Events.Heroes;

/// <summary>A hero or, if covered, the barricade was hit. Direct damage is what is left of the raw one after resistance and transfer, before defence.</summary>
public readonly record struct HeroDamagedEvent(
    Entity HeroId, Entity UnitDealerId, Entity ProjectileSourceId, BigDouble BarricadeDamage, BigDouble DirectDamage, BigDouble RawDamage,
    Vector3 ImpactPosition, bool IsCovered);
