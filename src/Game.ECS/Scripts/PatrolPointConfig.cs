namespace Game.ECS.Scripts;

/// A point on the way of somebody who walks about: of an enemy, or of the heroes from one zone to the next.
public sealed class PatrolPointConfig : Component
{
    public PatrolPointType patrolPointType;

    /// How far the heroes can turn to aim when they have arrived, in degrees.
    public Vector2 rotationRangeX;
    public Vector2 rotationRangeY;

    /// Counts from 1 along the way.
    public int pointNumber;

    /// Seconds that he stays here. 0 leaves it to chance; people who dance together need the same.
    public float pause;

    /// So near to the point the camera changes to the one that waits there.
    public float thresholdSwitchAtLookCamera;

    public bool isHeroPoint;
}

public enum PatrolPointType
{
    Default,
    Sit,
    Dance,
}
