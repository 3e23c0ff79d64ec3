namespace Game.ECS.Components.Aiming;

public struct AimTargetComponent
{
    /// Where the weapon shoots, and where the crosshair is drawn.
    public Vector3 targetPosition;

    /// Trails it by a moment. The body follows this, so it doesn't jerk when the aim slips from near to far.
    public Vector3 visualTargetPosition;
}
