namespace Game.ECS.Components.Patrol;

/// <summary>The part of a stealth mission in which somebody is. A hero who has not set out yet is in zone 0.</summary>
public struct PatrolZoneComponent
{
    public int zoneNumber;
}

/// <summary>An enemy of the zone in which the heroes are.</summary>
public struct UnitFromCurrentPatrolZoneMarker;
