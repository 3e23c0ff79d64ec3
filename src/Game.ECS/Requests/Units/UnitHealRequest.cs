using Velmora.Numerics;

namespace Game.ECS.Requests.Units;

/// Gives an enemy a share of its full health.
public readonly record struct UnitHealRequest(Entity UnitEntityId, BigDouble AmountPercent, bool AllowRevive);
