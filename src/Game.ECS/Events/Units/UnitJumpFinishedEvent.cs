/*
 * A unit's jump is over; only the unit's entity is given.
 */
namespace Game.ECS.Events.Units;

public readonly record struct UnitJumpFinishedEvent(Entity UnitEntityId);
