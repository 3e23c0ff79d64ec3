using Velmora.Numerics;

namespace Game.ECS.Events.Units;

/// <summary>An enemy was hit. Amount is the health that it lost, RawAmount what was asked for. A special hit is that of an ability's projectile.</summary>
public readonly record struct UnitDamagedEvent(
    Entity UnitId, Entity HeroDealerId, Entity ProjectileSourceId, Entity DestructibleId, BigDouble Amount, BigDouble AmountWithoutMaxClamp,
    BigDouble RawAmount, Vector3 ImpactPosition, bool IsCritical, bool GenerateEnergy, bool IsSpecial, bool IsLethal);
