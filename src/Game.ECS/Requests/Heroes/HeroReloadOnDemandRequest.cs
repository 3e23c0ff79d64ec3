using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// Fills a hero's magazine up to a share, at once.
public readonly record struct HeroReloadOnDemandRequest(Entity HeroId, BigDouble AmmoPercent);
