namespace Game.ECS.Events.Weapons;

/// A shot has left a weapon. Those of abilities may have no projectile.
public readonly record struct WeaponShotEvent(Entity WeaponEntityId, Entity ProjectileEntityId);
