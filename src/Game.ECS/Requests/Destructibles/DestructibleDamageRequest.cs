/*
 * Asks for damage to a destructible, and names the entity behind it.
 */
using Velmora.Numerics;

namespace Game.ECS.Requests.Destructibles;

public readonly record struct DestructibleDamageRequest(Entity TargetEntity, Entity SourceEntity, BigDouble Damage);
