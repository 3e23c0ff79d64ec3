/*
 * A weapon ran dry; the entity is the weapon's, not its owner's.
 */
namespace Game.ECS.Events.Weapons;

public readonly record struct WeaponOutOfAmmoEvent(Entity WeaponId);
