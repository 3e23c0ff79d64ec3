/*
 * Counts down a delay for each dodging unit that isn't under way, then sends it to a random point
 * around the root of its zone. The filter leaves out units with a navigation component. So the two
 * seconds of rest are spent standing, not walking.
 */
using Game.ECS.Components.Locations;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>A dodging unit goes to another point of its zone every so often, and shoots on. Without a zone it stands.</summary>
public sealed class UnitCombatDodgeStateSystem : SystemBase
{
    const float Rest = 2;

    [Inject] readonly ComponentStore<UnitCombatDodgeComponent> dodges;
    [Inject] readonly ComponentStore<ShootDodgeZoneComponent> zones;

    Filter resting;

    public override void OnAwake() => resting = World.Filter.With<UnitCombatDodgeComponent>().With<UnitStates.Combat.Dodging>()
        .Without<NavigationInProcessComponent>().Without<StartNavigationRequestComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in resting)
        {
            ref var dodge = ref dodges.Get(entity);
            // The delay runs on below zero while there is no zone, so the unit sets off in the
            // first frame in which one is found.
            if ((dodge.dodgeDelay -= deltaTime) > 0 || !zones.TryGet(dodge.dodgeZoneEntity, out var zone))
                continue;
            dodge.dodgeDelay = Rest;
            // The offset is turned with the zone, so maxPatrolOffset applies along the zone's own
            // axes.
            var offset = zone.maxPatrolOffset * new Vector3(RandomUtils.Range(-1, 1), RandomUtils.Range(-1, 1), RandomUtils.Range(-1, 1));
            World.StartNavigation(entity, zone.root.Position + Vector3.Transform(offset, zone.root.Rotation));
        }
    }
}
