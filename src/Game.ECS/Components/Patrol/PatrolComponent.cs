using Game.ECS.Scripts;

namespace Game.ECS.Components.Patrol;

/// The way of somebody who walks about: an enemy's round, or the heroes' way from zone to zone.
public struct PatrolComponent
{
    public PatrolPointConfig[] patrolPointsConfig;

    /// The point that was reached last; 0 before the first.
    public int currentPointNumber;
}
