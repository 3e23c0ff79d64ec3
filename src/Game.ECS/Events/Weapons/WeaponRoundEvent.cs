namespace Game.ECS.Events.Weapons;

/// <summary>A cartridge was fired, however many shots were in it.</summary>
public readonly record struct WeaponRoundEvent(Entity WeaponEntityId);
