/*
 * A unit was revived; a guid string names it, not an entity.
 */
namespace Game.ECS.Events.Units;

public readonly record struct UnitRevivedEvent(string UnitGuid);
