namespace Game.ECS.Components.Aiming;

public struct AimTargetComponent
{
    /// <summary>Where the weapon shoots, and where the crosshair is drawn.</summary>
    public Vector3 targetPosition;

    /// <summary>Trails it by a moment. The body follows this, so it doesn't jerk when the aim slips from near to far.</summary>
    public Vector3 visualTargetPosition;
}
