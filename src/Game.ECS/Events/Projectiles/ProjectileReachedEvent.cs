namespace Game.ECS.Events.Projectiles;

/// <summary>A projectile has come to the end of its flight.</summary>
public readonly record struct ProjectileReachedEvent(Entity ProjectileEntityId, Entity SourceEntityId);
