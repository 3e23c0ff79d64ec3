/*
 * Tells that a destructible was destroyed, by its entity alone.
 */
namespace Game.ECS.Events.Destructibles;

public readonly record struct DestructibleDestroyedEvent(Entity EntityId);
