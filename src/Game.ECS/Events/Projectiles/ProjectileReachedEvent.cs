namespace Game.ECS.Events.Projectiles;

/// A projectile has come to the end of its flight.
public readonly record struct ProjectileReachedEvent(Entity ProjectileEntityId, Entity SourceEntityId);
