using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// <summary>Mends a share of the barricade's full health.</summary>
public readonly record struct HeroRepairBarricadeRequest(Entity HeroId, BigDouble RepairAmountPercent);
