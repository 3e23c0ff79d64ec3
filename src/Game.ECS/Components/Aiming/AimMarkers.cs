namespace Game.ECS.Components.Aiming;

/// <summary>The hero wants to leave cover and aim.</summary>
public struct AimActivateMarker;

/// <summary>The hero is not wholly in cover: rising, aiming or ducking.</summary>
public struct AimingTransitionMarker;

/// <summary>The hero has fully taken aim.</summary>
public struct AimingMarker;

/// <summary>In this frame the weapon points at something worth a shot.</summary>
public struct AimTargetDetectedMarker
{
    public Vector3 aimTargetPosition;
}
