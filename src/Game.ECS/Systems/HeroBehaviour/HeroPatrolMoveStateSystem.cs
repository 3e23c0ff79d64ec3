/*
 * Starts navigation to the target zone's patrol point when a hero enters the PatrolMove state, and
 * finishes the state when navigation is over. The StateProcessor ties the two ends together:
 * InitState sets speeds, navigation and camera target, and CleanupState takes the last two back
 * when the hero leaves the filter, by arrival or by death.
 */
using Game.ECS.Components.Camera;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Patrol;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>The run to the next zone. A camera on rails is told whom to follow.</summary>
public sealed class HeroPatrolMoveStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<PatrolComponent> ways;
    [Inject] readonly ComponentStore<HeroStates.Patrol.PatrolMove> moves;
    [Inject] readonly ComponentStore<SpeedComponent> speeds;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> desiredSpeeds;
    [Inject] readonly ComponentStore<RailwayCameraTargetMarker> cameraTargets;

    StateProcessor<HeroPatrolMoveSystemStateComponent> running;

    public override void OnAwake() => running = new(
        World.Filter.With<HeroComponent>().With<PatrolComponent>().With<HeroStates.Patrol.PatrolMove>().Without<HeroDeadMarker>().Build(),
        InitState, CleanupState);

    public override void OnUpdate(float deltaTime)
    {
        // Has to run before the check below: InitState starts the navigation, and without it a
        // hero who has just entered the state would count as arrived.
        running.Process();
        foreach (var hero in running.Entities)
            if (!World.IsNavigating(hero))
                heroes.Get(hero).stateMachine.FinishPatrolMove(moves.Get(hero).targetZoneNumber);
    }

    public override void Dispose() => running.Dispose();

    HeroPatrolMoveSystemStateComponent InitState(Entity hero)
    {
        ref readonly var move = ref moves.Get(hero);
        if (ways.Get(hero).Find(move.targetZoneNumber) is { } point)
        {
            // HeroAnimatorSystem divides the actual velocity by this value to set the pace of the
            // running animation.
            desiredSpeeds.Set(hero, new() { value = move.speed });
            World.StartNavigation(hero, point.Transform.Position);
            // The hero runs from the first step on.
            speeds.Set(hero, new() { value = move.speed });
            cameraTargets.Set(hero, new()
            {
                targetEntityId = hero,
                thresholdExitValue = point.thresholdSwitchAtLookCamera,
                nextTargetPointNumber = point.pointNumber,
            });
            World.RequestAppUpdateFlow();
        }
        // CleanupState is handed only this component, so the hero's entity has to be kept in it.
        return new(hero);
    }

    // Also stops a hero who was shot on the way.
    void CleanupState(HeroPatrolMoveSystemStateComponent run)
    {
        World.StopNavigation(run.SelfEntity);
        cameraTargets.Remove(run.SelfEntity);
    }

    readonly record struct HeroPatrolMoveSystemStateComponent(Entity SelfEntity);
}
