using Velmora.Numerics;

namespace Game.ECS.Requests.Units;

/// <summary>A hit on an enemy. The damage of an explosive destructible is in whole percents of the health that the enemy has left.</summary>
public readonly record struct UnitDamageRequest(
    Entity UnitId, Entity HeroDealerId, Entity ProjectileSourceId, Entity DestructibleId, BigDouble Damage, Vector3 ImpactPosition,
    bool IsCritical = false, bool IgnoreDefence = false, bool GenerateEnergy = false, bool FromStealth = false);
