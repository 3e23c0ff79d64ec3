namespace Game.ECS.Events.Units;

/// An enemy fell to a hit. The dealer is the hero and the source the projectile, where there were such.
public readonly record struct UnitDiedEvent(Entity UnitId, Entity LastDamageDealerId, Entity LastDamageSourceId, bool IsCritical);
