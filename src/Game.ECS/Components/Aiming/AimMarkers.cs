namespace Game.ECS.Components.Aiming;

/// <summary>The hero wants to leave cover and aim.</summary>
public struct AimActivateMarker;

/// <summary>The hero is not wholly in cover: rising, aiming or ducking.</summary>
public struct AimingTransitionMarker;

/// <summary>The hero has fully taken aim.</summary>
public struct AimingMarker;

/// <summary>The weapon has something to hit in this frame.</summary>
public struct AimTargetDetectedMarker
{
    public Vector3 aimTargetPosition;
}
