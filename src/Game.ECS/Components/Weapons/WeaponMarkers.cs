namespace Game.ECS.Components.Weapons;

/// The trigger is held.
public struct WeaponTriggerMarker;

public struct WeaponHasAmmoMarker;

/// Round follows round: the barrel spins up.
public struct WeaponShootContinuousMarker;

/// The weapon gathers strength while it aims, and fires when it is let go.
public struct WeaponChargeShootMarker;

/// The held shot is let go.
public struct WeaponChargeReadyMarker;

/// Every shot goes where it is aimed.
public struct WeaponNoMissMarker;

/// Each shot rattles the camera of whoever aims.
public struct WeaponHasShakingMarker
{
    public float amplitude;
    public float easeSpeed;
}

/// The bearer's body is to hold the weapon as it is held.
public struct WeaponGunnerAnimatorComponent;
