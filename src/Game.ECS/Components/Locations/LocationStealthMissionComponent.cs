using Game.ECS.Scripts;

namespace Game.ECS.Components.Locations;

public struct LocationStealthMissionComponent : ISingletonComponent
{
    /// <summary>How many units are left in each zone.</summary>
    public Dictionary<int, int> unitsCountByZone;

    /// <summary>Counts a unit that has fallen, or one that is up again.</summary>
    public readonly void Count(int zone, int change)
    {
        if (unitsCountByZone.TryGetValue(zone, out var count))
            unitsCountByZone[zone] = count + change;
    }
}

public sealed class LocationStealthMissionProvider : Provider<LocationStealthMissionComponent>
{
    protected override void OnInitialised() => Value.unitsCountByZone = Object
        .AllInChildren<StealthMissionSpawnSpotProvider>(includeInactive: false)
        .CountBy(spot => spot.Value.pointNumber)
        .ToDictionary();
}
