namespace Game.ECS.Events.Weapons;

/// By luck, a hero's magazine is full again without a reload.
public readonly record struct WeaponInstantReloadEvent(Entity WeaponId);
