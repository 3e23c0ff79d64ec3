namespace Game.ECS.Components.Patrol;

/// The part of a stealth mission in which somebody is. A hero who has not set out yet is in zone 0.
public struct PatrolZoneComponent
{
    public int zoneNumber;
}

/// An enemy of the zone in which the heroes are.
public struct UnitFromCurrentPatrolZoneMarker;
