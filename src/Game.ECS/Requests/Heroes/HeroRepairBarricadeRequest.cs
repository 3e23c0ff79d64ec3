using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// Mends a share of the barricade's full health.
public readonly record struct HeroRepairBarricadeRequest(Entity HeroId, BigDouble RepairAmountPercent);
