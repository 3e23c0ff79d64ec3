namespace Game.ECS.Components.Units;

/// <summary>What a sentry can see.</summary>
public struct UnitFieldOfViewComponent
{
    /// <summary>Seconds at the beginning in which sentries see nobody, so that the player can look about.</summary>
    public const float BlindTime = 5;

    public float radius;

    /// <summary>From one edge of its sight to the other, in degrees.</summary>
    public float angle;

    /// <summary>Seconds until it looks for the first time.</summary>
    public float delayBeforeCheck;

    public Transform pointOfView;
    public LayerMask blockingMask;
    public bool isEnemySight;
}
