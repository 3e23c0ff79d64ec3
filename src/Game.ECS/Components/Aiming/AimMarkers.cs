namespace Game.ECS.Components.Aiming;

/// The hero wants to leave cover and aim.
public struct AimActivateMarker;

/// The hero is not wholly in cover: rising, aiming or ducking.
public struct AimingTransitionMarker;

/// The hero has fully taken aim.
public struct AimingMarker;

/// The weapon has something to hit in this frame.
public struct AimTargetDetectedMarker
{
    public Vector3 aimTargetPosition;
}
