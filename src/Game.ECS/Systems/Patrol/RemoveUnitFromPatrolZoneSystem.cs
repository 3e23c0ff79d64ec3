/*
 * Takes one from a zone's count in the mission singleton for each death of a unit that belongs to
 * a zone, and does nothing where there is no such mission.
 */
using Game.ECS.Components.Locations;
using Game.ECS.Components.Patrol;
using Game.ECS.Events.Units;

namespace Game.ECS.Systems.Patrol;

/// <summary>Counts how many enemies each zone still has. The heroes go on when theirs has none.</summary>
public sealed class RemoveUnitFromPatrolZoneSystem : SystemBase
{
    [Inject] readonly EventChannel<UnitDiedEvent> deaths;
    [Inject] readonly ComponentStore<PatrolZoneComponent> zones;

    SingletonFilter<LocationStealthMissionComponent> mission;

    public override void OnAwake() => mission = World.FilterSingleton<LocationStealthMissionComponent>();

    public override void OnUpdate(float deltaTime)
    {
        if (!mission.IsValid)
            return;
        // The dead unit must still have its zone component when its death is read here, or it
        // isn't counted.
        foreach (ref readonly var death in deaths.Current)
            if (zones.TryGet(death.UnitId, out var zone))
                mission.Instance.Count(zone.zoneNumber, -1);
    }
}
