namespace Game.ECS.Events.Weapons;

/// <summary>A shot has left a weapon. Those of abilities may have no projectile.</summary>
public readonly record struct WeaponShotEvent(Entity WeaponEntityId, Entity ProjectileEntityId);
