namespace Game.ECS.Events.Weapons;

/// <summary>By luck, a hero's magazine is full again without a reload.</summary>
public readonly record struct WeaponInstantReloadEvent(Entity WeaponId);
