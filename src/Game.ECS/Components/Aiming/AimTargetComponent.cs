namespace Game.ECS.Components.Aiming;

public struct AimTargetComponent
{
    /// <summary>Where the weapon shoots, and where the crosshair is drawn.</summary>
    public Vector3 targetPosition;

    /// <summary>Follows the target position with a short delay. The body turns to this point, so it doesn't jerk when the aim jumps from near to far.</summary>
    public Vector3 visualTargetPosition;
}
