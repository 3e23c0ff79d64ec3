/*
 * Holds the trigger released while a hero is in the PreparePatrolMove state, then starts the run
 * to the zone after the current one.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>A hero who is to move on lowers the weapon first.</summary>
public sealed class HeroPreparePatrolMoveStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<PatrolZoneComponent> zones;
    [Inject] readonly ComponentStore<HeroStates.Patrol.PreparePatrolMove> preparations;
    [Inject] readonly ComponentStore<WeaponTriggerMarker> triggers;

    Filter preparing;

    public override void OnAwake() =>
        preparing = World.Filter.With<HeroComponent>().With<PatrolZoneComponent>().With<HeroStates.Patrol.PreparePatrolMove>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in preparing)
        {
            triggers.Remove(entity);
            ref var hero = ref heroes.Get(entity);
            // The duration starts to run only when the weapon is down, as && skips the subtraction
            // before that. At an aimingWeight of 0.3, a duration of 0.05 stays 0.05.
            if (hero.aimingWeight <= 0 && (preparations.Get(entity).duration -= deltaTime) <= 0)
                hero.stateMachine.StartPatrolMove(zones.Get(entity).zoneNumber + 1);
        }
    }
}
