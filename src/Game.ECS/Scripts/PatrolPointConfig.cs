namespace Game.ECS.Scripts;

/// <summary>A point on the way of somebody who walks about: of an enemy, or of the heroes from one zone to the next.</summary>
public sealed class PatrolPointConfig : Component
{
    public PatrolPointType patrolPointType;

    /// <summary>How far the heroes can turn to aim when they have arrived, in degrees.</summary>
    public Vector2 rotationRangeX;
    public Vector2 rotationRangeY;

    /// <summary>Counts from 1 along the way.</summary>
    public int pointNumber;

    /// <summary>Seconds that he stays here. 0 leaves it to chance; people who dance together need the same.</summary>
    public float pause;

    /// <summary>So near to the point the camera changes to the one that waits there.</summary>
    public float thresholdSwitchAtLookCamera;

    public bool isHeroPoint;
}

public enum PatrolPointType
{
    Default,
    Sit,
    Dance,
}
