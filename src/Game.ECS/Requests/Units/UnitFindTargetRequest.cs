/*
 * Asks for a target for this unit; the request suggests none.
 */
namespace Game.ECS.Requests.Units;

public readonly record struct UnitFindTargetRequest(Entity UnitEntityId);
