using Velmora.Numerics;

namespace Game.ECS.Requests.Units;

/// <summary>Gives an enemy a share of its full health.</summary>
public readonly record struct UnitHealRequest(Entity UnitEntityId, BigDouble AmountPercent, bool AllowRevive);
