using Game.Domain.Locations;

namespace Game.ECS.Components.Missions;

/// <summary>A mission's place on the hub's map, with the enemies who wait there.</summary>
public struct MissionSpawnerComponent
{
    public LocationModel location;
    public LocationScalingModel locationScaling;
    public Entity selfEntity;

    /// <summary>How many of its enemies have yet to fall.</summary>
    public int unitsCount;

    public readonly Vector3 position => location.MapPosition;
}

/// <summary>The map's hero is near enough for its enemies to be shown.</summary>
public struct MissionSpawnerVisibleMarker;

/// <summary>It is won, and the player has seen that: nobody waits there any more.</summary>
public struct MissionSpawnerCompletedMarker;

/// <summary>The map's hero attacks it from there.</summary>
public struct MissionSpawnerInDangerMarker
{
    public Vector3 dangerPosition;
}
