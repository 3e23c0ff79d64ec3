namespace Game.ECS.Events.Units;

/// <summary>An enemy fell to a hit. The dealer is the hero and the source the projectile, where there were such.</summary>
public readonly record struct UnitDiedEvent(Entity UnitId, Entity LastDamageDealerId, Entity LastDamageSourceId, bool IsCritical);
