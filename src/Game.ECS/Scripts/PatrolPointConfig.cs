namespace Game.ECS.Scripts;

/// <summary>A point on the way of an enemy on patrol, or of the heroes from one zone to the next.</summary>
public sealed class PatrolPointConfig : Component
{
    public PatrolPointType patrolPointType;

    /// <summary>How far the heroes can turn to aim when they have arrived, in degrees.</summary>
    public Vector2 rotationRangeX;
    public Vector2 rotationRangeY;

    /// <summary>Counts from 1 along the way.</summary>
    public int pointNumber;

    /// <summary>Seconds to stay here. 0 is a random time; people who dance together need the same.</summary>
    public float pause;

    /// <summary>The distance to the point, in metres, at which the camera that waits there takes over.</summary>
    public float thresholdSwitchAtLookCamera;

    public bool isHeroPoint;
}

public enum PatrolPointType
{
    Default,
    Sit,
    Dance,
}
