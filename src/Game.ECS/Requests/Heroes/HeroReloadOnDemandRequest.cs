using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// <summary>Fills a hero's magazine up to a share, at once.</summary>
public readonly record struct HeroReloadOnDemandRequest(Entity HeroId, BigDouble AmmoPercent);
