/*
 * Turns damage requests into deaths. OnUpdate passes over entities that aren't units or are dead
 * already, so that no unit is counted twice, and Hit lowers the spawner's count, marks the unit
 * and lets its state machine die.
 */
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Missions;
using Game.ECS.Requests.MapUnits;

namespace Game.ECS.Systems.MapUnits;

/// <summary>Enemies on the map fall at the first hit, but only where the player has won.</summary>
public sealed class MapUnitDamageSystem : SystemBase
{
    [Inject] readonly RequestChannel<MapUnitDamageRequest> requests;
    [Inject] readonly ComponentStore<MapUnitComponent> units;
    [Inject] readonly ComponentStore<MapUnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<MissionSpawnerComponent> spawners;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in requests.Consume())
            if (units.Has(request.MapUnitId) && !deadUnits.Has(request.MapUnitId))
                Hit(ref units.Get(request.MapUnitId));
    }

    void Hit(ref MapUnitComponent unit)
    {
        ref var spawner = ref spawners.Get(unit.spawnerEntity);
        // With no location, or one not yet completed, the unit stays unharmed, though the request
        // is used up.
        if (spawner.location is not { IsCompletedOnce: true })
            return;
        spawner.unitsCount--;
        deadUnits.Add(unit.selfEntity);
        unit.stateMachine.Die();
    }
}
