namespace Game.ECS.Components.Units;

/// What a sentry can see.
public struct UnitFieldOfViewComponent
{
    public float radius;

    /// From one edge of its sight to the other, in degrees.
    public float angle;

    /// Seconds until it looks for the first time.
    public float delayBeforeCheck;

    public Transform pointOfView;
    public LayerMask blockingMask;
    public bool isEnemySight;
}
