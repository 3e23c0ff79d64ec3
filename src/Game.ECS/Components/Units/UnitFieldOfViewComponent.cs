namespace Game.ECS.Components.Units;

/// What a sentry can see.
public struct UnitFieldOfViewComponent
{
    /// The player gets these seconds to look about before a sentry can see him.
    public const float BlindTime = 5;

    public float radius;

    /// From one edge of its sight to the other, in degrees.
    public float angle;

    /// Seconds until it looks for the first time.
    public float delayBeforeCheck;

    public Transform pointOfView;
    public LayerMask blockingMask;
    public bool isEnemySight;
}
