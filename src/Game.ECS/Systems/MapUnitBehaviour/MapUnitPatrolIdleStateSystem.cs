/*
 * Counts down a unit's pause in its patrol and calls PatrolIdleDone once it is below zero. For
 * kinds with canJump the delay runs on as well, but the call is left out, so this system doesn't
 * end their pause.
 */
using Game.ECS.Components.MapUnits;

namespace Game.ECS.Systems.MapUnitBehaviour;

/// <summary>A pause between two walks. Those who jump in battle don't walk here.</summary>
public sealed class MapUnitPatrolIdleStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<MapUnitComponent> units;
    [Inject] readonly ComponentStore<MapUnitStates.Patrol.Idle> pauses;

    Filter waiting;

    public override void OnAwake() => waiting = World.Filter.With<MapUnitComponent>().With<MapUnitStates.Patrol.Idle>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var unit in waiting)
            if ((pauses.Get(unit).waitDelay -= deltaTime) < 0 && !units.Get(unit).model.Def.canJump)
                units.Get(unit).stateMachine.PatrolIdleDone();
    }
}
