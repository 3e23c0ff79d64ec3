using Velmora.Numerics;

namespace Game.ECS.Requests.Units;

/// Brings an enemy back with a share of its full health.
public readonly record struct UnitReviveRequest(Entity UnitEntityId, BigDouble HealthPercent);
