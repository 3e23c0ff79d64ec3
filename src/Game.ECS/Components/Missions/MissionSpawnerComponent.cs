using Game.Domain.Locations;

namespace Game.ECS.Components.Missions;

/// A mission's place on the hub's map, with the enemies who wait there.
public struct MissionSpawnerComponent
{
    public LocationModel location;
    public LocationScalingModel locationScaling;
    public Entity selfEntity;

    /// How many of its enemies have yet to fall.
    public int unitsCount;

    public readonly Vector3 position => location.MapPosition;
}

/// The map's hero is near enough for its enemies to be shown.
public struct MissionSpawnerVisibleMarker;

/// It is won, and the player has seen that: nobody waits there any more.
public struct MissionSpawnerCompletedMarker;

/// The map's hero attacks it from there.
public struct MissionSpawnerInDangerMarker
{
    public Vector3 dangerPosition;
}
