/*
 * Tells which hero's aim has found which target, by entity.
 */
namespace Game.ECS.Events.Aiming;

public readonly record struct HeroAimTargetFoundEvent(Entity HeroEntityId, Entity TargetEntityId);
