using Velmora.Numerics;

namespace Game.ECS.Requests.Heroes;

/// <summary>Strengthens a hero's force field; the source gets the credit.</summary>
public readonly record struct HeroForceFieldApplyRequest(Entity HeroEntityId, Entity SourceEntityId, BigDouble Amount);
