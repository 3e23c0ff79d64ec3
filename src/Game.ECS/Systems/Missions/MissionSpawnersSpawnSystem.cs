/*
 * Creates a spawner entity for each location of the current campaign, then has the processor call
 * units for those that are visible and not completed, and dismiss them when that ends. CallUnits
 * and DismissUnits only publish requests, which MapUnitsSpawnSystem carries out.
 */
using Game.Domain.Campaigns;
using Game.Domain.Locations;
using Game.Domain.Units;
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Missions;
using Game.ECS.Requests.MapUnits;

namespace Game.ECS.Systems.Missions;

/// <summary>Gives every mission of the chapter its place on the map, and calls its enemies while the place is shown.</summary>
public sealed class MissionSpawnersSpawnSystem : SystemBase
{
    [Inject] readonly CampaignsModel campaigns;
    [Inject] readonly LocationsScalingModel scalings;
    [Inject] readonly UnitsModel unitsModel;
    [Inject] readonly ComponentStore<MissionSpawnerComponent> spawners;
    [Inject] readonly ComponentStore<MissionSpawnerCompletedMarker> completed;
    [Inject] readonly ComponentStore<MapUnitComponent> units;
    [Inject] readonly RequestChannel<MapUnitSpawnRequest> spawn;
    [Inject] readonly RequestChannel<MapUnitDestroyRequest> destroy;

    StateProcessor<MissionSpawnerStateComponent> processor;
    Filter living;

    public override void OnAwake()
    {
        // Without a current campaign there are no spawners.
        foreach (var mission in campaigns.Current?.Locations ?? [])
            Create(mission);
        living = World.Filter.With<MapUnitComponent>().Without<MapUnitDeadMarker>().Build();
        processor = new(
            World.Filter.With<MissionSpawnerComponent>().With<MissionSpawnerVisibleMarker>().Without<MissionSpawnerCompletedMarker>().Build(),
            CallUnits, DismissUnits);
    }

    public override void OnUpdate(float deltaTime) => processor.Process();

    public override void Dispose() => processor.Dispose();

    void Create(LocationModel mission)
    {
        var spawner = World.CreateEntity();
        var scaling = scalings.Get(mission.Key);
        // MapUnitDamageSystem lowers this count with each death. Dismissing units leaves it as it
        // is.
        spawners.Set(spawner, new() { location = mission, locationScaling = scaling, selfEntity = spawner, unitsCount = scaling.MapUnitsCount });
        // A mission completed earlier is marked at once, which keeps it out of the processor's
        // filter, so that no enemies are called for it.
        completed.Toggle(spawner, mission.IsCompletedAtMap);
    }

    MissionSpawnerStateComponent CallUnits(Entity spawner)
    {
        var (mission, scaling) = (spawners.Get(spawner).location, spawners.Get(spawner).locationScaling);
        var taken = new List<(UnitModel Unit, Vector3 Place)>();
        // The large ones first, while there is room.
        foreach (var unit in scaling.MapUnitsKeys.Select(unitsModel.Get).OrderByDescending(static unit => unit.IsBoss))
        {
            var place = mission.FindRoom(unit, taken);
            // Each place is noted before the next search, so that later units keep away from it.
            // With a boss and two men, the boss chooses freely and the last man has two places to
            // avoid.
            taken.Add((unit, place));
            // The mission's own position goes along for raid bosses, who are put there instead.
            spawn.Publish(new(spawner, place, mission.MapPosition, unit.Key));
        }
        return new() { selfEntity = spawner };
    }

    // The fallen are left to sink into the ground.
    void DismissUnits(MissionSpawnerStateComponent state)
    {
        foreach (var unit in living)
            if (units.Get(unit).spawnerEntity == state.selfEntity)
                destroy.Publish(new(unit));
    }

    struct MissionSpawnerStateComponent
    {
        /// <summary>
        /// DismissUnits is given nothing but the state, so the spawner must be remembered here.
        /// </summary>
        public Entity selfEntity;
    }
}
