/*
 * Runs down the pause of each sentry that is alive and then hands the next point's number to the
 * state machine, which starts the walk.
 */
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>A sentry pauses at a point of its round, then goes on to the next one.</summary>
public sealed class UnitPatrolIdleStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Patrol.PatrolIdle> pauses;
    [Inject] readonly ComponentStore<PatrolComponent> rounds;

    Filter pausing;

    public override void OnAwake() => pausing =
        World.Filter.With<UnitComponent>().With<PatrolComponent>().With<UnitStates.Patrol.PatrolIdle>().Without<UnitDeadMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        // The time is taken off before the points are checked, so a sentry without any points
        // stays idle while its duration sinks below zero.
        foreach (var entity in pausing)
            if ((pauses.Get(entity).duration -= deltaTime) <= 0 && rounds.Get(entity).patrolPointsConfig.Length > 0)
                units.Get(entity).stateMachine.StartPatrolMove(rounds.Get(entity).NextPointNumber);
    }
}
