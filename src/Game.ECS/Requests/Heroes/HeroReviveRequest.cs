using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// <summary>Gets a fallen hero up, with a share of the full health.</summary>
public readonly record struct HeroReviveRequest(Entity HeroId, BigDouble HealthPercent);
