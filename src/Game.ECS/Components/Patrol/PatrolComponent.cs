using Game.ECS.Scripts;

namespace Game.ECS.Components.Patrol;

/// <summary>The way of somebody who walks about: an enemy's round, or the heroes' way from zone to zone.</summary>
public struct PatrolComponent
{
    public PatrolPointConfig[] patrolPointsConfig;

    /// <summary>The point that was reached last; 0 before the first.</summary>
    public int currentPointNumber;

    /// <summary>After the last point the round begins anew.</summary>
    public readonly int NextPointNumber => Find(currentPointNumber + 1) != null ? currentPointNumber + 1 : 1;

    /// <summary>Points may stand in any order, so only their numbers count.</summary>
    public readonly PatrolPointConfig? Find(int pointNumber)
    {
        foreach (var point in patrolPointsConfig)
            if (point.pointNumber == pointNumber)
                return point;
        return null;
    }
}
