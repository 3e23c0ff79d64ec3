/*
 * Reacts to a spawner that is in danger and not completed. The processor runs Encounter, which
 * issues the encounter command if the location hasn't been encountered yet, and passes the
 * spawner's danger position on to its living units. That marker is what sends a patrolling unit
 * into its fight.
 */
using Game.Domain.Locations;
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Missions;

namespace Game.ECS.Systems.Missions;

/// <summary>The first attack on a mission lets the player begin it, and alarms the enemies who wait there.</summary>
public sealed class MissionSpawnerEncounterCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<MissionSpawnerComponent> spawners;
    [Inject] readonly ComponentStore<MissionSpawnerInDangerMarker> dangers;
    [Inject] readonly ComponentStore<MapUnitComponent> units;
    [Inject] readonly ComponentStore<MapUnitInDangerMarker> unitDangers;

    StateProcessor<MissionSpawnerDangerStateComponent> processor;
    Filter living;

    public override void OnAwake()
    {
        living = World.Filter.With<MapUnitComponent>().Without<MapUnitDeadMarker>().Build();
        processor = new(
            World.Filter.With<MissionSpawnerComponent>().With<MissionSpawnerInDangerMarker>().Without<MissionSpawnerCompletedMarker>().Build(),
            Encounter);
    }

    public override void OnUpdate(float deltaTime) => processor.Process();

    public override void Dispose() => processor.Dispose();

    MissionSpawnerDangerStateComponent Encounter(Entity spawner)
    {
        var mission = spawners.Get(spawner).location;
        if (!mission.IsEncountered)
            World.Execute(new EncounterLocationSpawnerCommand(mission.Key));
        // Reaches only units that exist by now. Those spawned later get their marker from
        // MapUnitsSpawnSystem.
        foreach (var unit in living)
            if (units.Get(unit).spawnerEntity == spawner)
                unitDangers.Set(unit, new() { dangerPosition = dangers.Get(spawner).dangerPosition });
        return default;
    }

    /// <summary>
    /// Holds no data. The processor needs a state type, and this one belongs to this system alone.
    /// </summary>
    struct MissionSpawnerDangerStateComponent;
}
