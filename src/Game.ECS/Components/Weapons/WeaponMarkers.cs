namespace Game.ECS.Components.Weapons;

/// <summary>The trigger is held.</summary>
public struct WeaponTriggerMarker;

public struct WeaponHasAmmoMarker;

/// <summary>Round follows round: the barrel spins up.</summary>
public struct WeaponShootContinuousMarker;

/// <summary>The weapon gathers strength while it aims, and fires when it is let go.</summary>
public struct WeaponChargeShootMarker;

/// <summary>The held shot is let go.</summary>
public struct WeaponChargeReadyMarker;

/// <summary>Every shot goes where it is aimed.</summary>
public struct WeaponNoMissMarker;

/// <summary>Each shot rattles the camera of whoever aims.</summary>
public struct WeaponHasShakingMarker
{
    public float amplitude;
    public float easeSpeed;
}

/// <summary>The bearer's body takes the pose that the weapon needs.</summary>
public struct WeaponGunnerAnimatorComponent;
