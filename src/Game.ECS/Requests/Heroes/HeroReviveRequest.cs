using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// Gets a fallen hero up, with a share of the full health.
public readonly record struct HeroReviveRequest(Entity HeroId, BigDouble HealthPercent);
