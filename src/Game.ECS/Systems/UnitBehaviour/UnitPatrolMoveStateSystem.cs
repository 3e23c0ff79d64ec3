/*
 * Walks a sentry to its target point and then reports the end of the walk with that point's pause.
 * The first update finds no navigation running and starts one, and later updates return early
 * until it ends or the sentry is stuck. The tests for being stuck and for arrival are shared with
 * UnitMoveStateSystem.
 */
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>A sentry strolls to the next point of its round.</summary>
public sealed class UnitPatrolMoveStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Patrol.PatrolMove> moves;
    [Inject] readonly ComponentStore<PatrolComponent> rounds;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> desiredSpeeds;
    [Inject] readonly ComponentStore<VelocityComponent> velocities;

    Filter strolling;

    public override void OnAwake() => strolling = World.Filter.With<UnitComponent>().With<PatrolComponent>().With<UnitStates.Patrol.PatrolMove>()
        .Without<UnitTriggeredMarker>().Without<UnitDeadMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in strolling)
            Stroll(ref units.Get(entity), ref moves.Get(entity), ref rounds.Get(entity), deltaTime);
    }

    /// <summary>
    /// The stalled time adds up over the walk, as moving again does not reset it: two stops of 2
    /// seconds exceed the patience of 3.
    /// </summary>
    void Stroll(ref UnitComponent unit, ref UnitStates.Patrol.PatrolMove move, ref PatrolComponent round, float deltaTime)
    {
        var entity = unit.selfEntity;
        // A sentry that is stuck pauses where it is, and then tries the point after that.
        var isStuck = UnitMoveStateSystem.IsStuck(velocities.Get(entity), ref move.stalledTime, deltaTime);
        if (World.IsNavigating(entity) && !isStuck)
            return;

        desiredSpeeds.Set(entity, new() { value = move.speed });
        var point = round.Find(move.targetPointNumber);
        // If the point is not found, the sentry's own position is the target, so it counts as
        // arrived at once and pauses for 0 seconds.
        var target = point?.Transform.Position ?? unit.position;
        if (!isStuck && !UnitMoveStateSystem.HasArrived(target - unit.position))
        {
            World.StartNavigation(entity, target);
            return;
        }
        World.StopNavigation(entity);
        // A stuck sentry gets this number too, so that its round goes on from the point it could
        // not reach.
        round.currentPointNumber = move.targetPointNumber;
        unit.stateMachine.FinishPatrolMove(point?.pause ?? 0);
    }
}
