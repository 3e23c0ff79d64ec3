/*
 * A barricade fell; its hero's entity identifies it, not its own.
 */
namespace Game.ECS.Events.Heroes;

public readonly record struct BarricadeDestroyedEvent(Entity HeroEntityId);
