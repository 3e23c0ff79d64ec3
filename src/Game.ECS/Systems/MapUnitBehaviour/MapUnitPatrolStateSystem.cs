/*
 * Watches for patrolling units that carry a danger marker and calls StartFight on the state
 * machine of each one the filter finds, once for every update it still matches.
 */
using Game.ECS.Components.MapUnits;

namespace Game.ECS.Systems.MapUnitBehaviour;

/// <summary>An attack ends every patrol.</summary>
public sealed class MapUnitPatrolStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<MapUnitComponent> units;

    Filter alarmed;

    public override void OnAwake() => alarmed = World.Filter.With<MapUnitComponent>().With<MapUnitStates.Patrol>().With<MapUnitInDangerMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var unit in alarmed)
            units.Get(unit).stateMachine.StartFight();
    }
}
