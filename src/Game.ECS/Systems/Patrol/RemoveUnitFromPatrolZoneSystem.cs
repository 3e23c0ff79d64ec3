using Game.ECS.Components.Locations;
using Game.ECS.Components.Patrol;
using Game.ECS.Events.Units;

namespace Game.ECS.Systems.Patrol;

/// Counts how many enemies each zone still has. The heroes go on when theirs has none.
public sealed class RemoveUnitFromPatrolZoneSystem : SystemBase
{
    [Inject] readonly EventChannel<UnitDiedEvent> deaths;
    [Inject] readonly ComponentStore<LocationStealthMissionComponent> missions;
    [Inject] readonly ComponentStore<PatrolZoneComponent> zones;

    Filter mission;

    public override void OnAwake() => mission = World.Filter.With<LocationStealthMissionComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        if (mission.IsEmpty)
            return;
        var counts = missions.Get(mission.First()).unitsCountByZone;
        foreach (ref readonly var death in deaths.Current)
            if (zones.TryGet(death.UnitId, out var zone) && counts.TryGetValue(zone.zoneNumber, out var count))
                counts[zone.zoneNumber] = count - 1;
    }
}
