namespace Game.ECS.Events.Weapons;

/// A cartridge was fired, however many shots were in it.
public readonly record struct WeaponRoundEvent(Entity WeaponEntityId);
