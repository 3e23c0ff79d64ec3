namespace Game.ECS.Components.Aiming;

public struct AimTargetComponent
{
    /// Where the weapon shoots, and where the crosshair is drawn.
    public Vector3 targetPosition;

    /// Far along the same line. The body follows this, so it doesn't jerk when the aim slips from near to far.
    public Vector3 visualTargetPosition;
}
