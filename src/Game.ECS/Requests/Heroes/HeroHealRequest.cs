using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// <summary>Heals by an amount, and by a share of the full health on top of it.</summary>
public readonly record struct HeroHealRequest(Entity HeroId, Entity HealerId, BigDouble Amount, BigDouble AmountPercent = default, bool WithEffect = false);
