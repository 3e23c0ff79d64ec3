/*
 * Completes attacked missions whose enemies are gone. Each update puts the attacked spawners to
 * the test of IsOver, and one that passes gets the completed marker and a finish command. The
 * marker also takes it out of the filter, so the command isn't repeated in later updates.
 */
using Game.Domain.Locations;
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Missions;

namespace Game.ECS.Systems.Missions;

/// <summary>A mission whose enemies have all fallen on the map is done with. Only those of a won mission can fall.</summary>
public sealed class MissionSpawnerEncounterFinishCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<MissionSpawnerComponent> spawners;
    [Inject] readonly ComponentStore<MissionSpawnerCompletedMarker> completed;
    [Inject] readonly ComponentStore<MapUnitComponent> units;

    Filter attacked;
    Filter living;

    public override void OnAwake()
    {
        attacked = World.Filter.With<MissionSpawnerComponent>().With<MissionSpawnerInDangerMarker>().Without<MissionSpawnerCompletedMarker>().Build();
        living = World.Filter.With<MapUnitComponent>().Without<MapUnitDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in attacked)
            if (IsOver(spawners.Get(entity)))
            {
                completed.Add(entity);
                World.Execute(new FinishEncounterLocationSpawnerCommand(spawners.Get(entity).location.Key));
            }
    }

    /// <summary>
    /// The count must be used up and no living unit may be left. A mission without unit keys has
    /// nobody who could fall, so it ends only if its location has been completed once.
    /// </summary>
    bool IsOver(in MissionSpawnerComponent spawner) =>
        spawner.unitsCount <= 0 && !HasLivingUnits(spawner.selfEntity)
        && (spawner.locationScaling.MapUnitsKeys.Count > 0 || spawner.location.IsCompletedOnce);

    bool HasLivingUnits(Entity spawner)
    {
        foreach (var unit in living)
            if (units.Get(unit).spawnerEntity == spawner)
                return true;
        return false;
    }
}
