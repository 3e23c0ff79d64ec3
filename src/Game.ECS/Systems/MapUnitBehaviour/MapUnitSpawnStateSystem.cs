/*
 * Runs down the duration kept in each spawning unit's state and calls SpawnDone when nothing is
 * left.
 */
using Game.ECS.Components.MapUnits;

namespace Game.ECS.Systems.MapUnitBehaviour;

/// <summary>After a moment, a new enemy goes on patrol.</summary>
public sealed class MapUnitSpawnStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<MapUnitComponent> units;
    [Inject] readonly ComponentStore<MapUnitStates.Spawn> spawns;

    Filter spawning;

    public override void OnAwake() => spawning = World.Filter.With<MapUnitComponent>().With<MapUnitStates.Spawn>().Build();

    public override void OnUpdate(float deltaTime)
    {
        // The remainder is written back each frame. With 0.02 left, a frame of 0.03 gives -0.01
        // and ends the state.
        foreach (var unit in spawning)
            if ((spawns.Get(unit).duration -= deltaTime) <= 0)
                units.Get(unit).stateMachine.SpawnDone();
    }
}
