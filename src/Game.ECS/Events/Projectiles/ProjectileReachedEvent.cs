namespace Game.ECS.Events.Projectiles;

public readonly record struct ProjectileReachedEvent(Entity projectileEntityId, Entity sourceEntityId);
