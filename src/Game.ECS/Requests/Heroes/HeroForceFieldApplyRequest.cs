using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// Strengthens a hero's force field; the source gets the credit.
public readonly record struct HeroForceFieldApplyRequest(Entity HeroEntityId, Entity SourceEntityId, BigDouble Amount);
