using Velmora.Numerics;

namespace Game.ECS.Requests.Units;

/// <summary>Brings an enemy back with a share of its full health.</summary>
public readonly record struct UnitReviveRequest(Entity UnitEntityId, BigDouble HealthPercent);
