/*
 * A hero has died; only the hero's entity is carried.
 */
namespace Game.ECS.Events.Heroes;

public readonly record struct HeroDiedEvent(Entity HeroId);
