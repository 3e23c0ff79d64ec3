using Game.ECS.Scripts;

namespace Game.ECS.Components.Patrol;

/// The way of somebody who walks about: an enemy's round, or the heroes' way from zone to zone.
public struct PatrolComponent
{
    public PatrolPointConfig[] patrolPointsConfig;

    /// The point that was reached last; 0 before the first.
    public int currentPointNumber;

    /// After the last point the round begins anew.
    public readonly int NextPointNumber => Find(currentPointNumber + 1) != null ? currentPointNumber + 1 : 1;

    /// Points may stand in any order, so only their numbers count.
    public readonly PatrolPointConfig? Find(int pointNumber)
    {
        foreach (var point in patrolPointsConfig)
            if (point.pointNumber == pointNumber)
                return point;
        return null;
    }
}
