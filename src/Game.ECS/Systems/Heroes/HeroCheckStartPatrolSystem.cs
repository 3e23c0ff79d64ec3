/*
 * Checks in every update whether a standing hero's zone is cleared and a further one exists, and
 * if so moves the hero's state machine on. Without a stealth mission it does nothing.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Patrol;

namespace Game.ECS.Systems.Heroes;

/// <summary>Sends the hero of a stealth mission on as soon as no enemy is left in the zone.</summary>
public sealed class HeroCheckStartPatrolSystem : SystemBase
{
    const float PrepareTime = 0.05f;

    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<PatrolZoneComponent> zones;

    SingletonFilter<LocationStealthMissionComponent> mission;
    Filter standing;

    public override void OnAwake()
    {
        mission = World.FilterSingleton<LocationStealthMissionComponent>();
        // A cast is brought to its end first.
        standing = World.Filter.With<HeroComponent>().With<PatrolZoneComponent>()
            .Without<HeroStates.Patrol>().Without<HeroStates.Ability>().Without<HeroDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!mission.IsValid)
            return;
        var unitsLeft = mission.Instance.unitsCountByZone;
        // A zone missing from the counts is taken as cleared, but the next one must be listed.
        // With zones 1 and 2 listed, a hero in zone 2 therefore stays.
        foreach (var hero in standing)
            if (zones.Get(hero).zoneNumber is var zone && unitsLeft.GetValueOrDefault(zone) <= 0 && unitsLeft.ContainsKey(zone + 1))
                SetOut(ref heroes.Get(hero).stateMachine, zone);
    }

    static void SetOut(ref StateMachine<HeroComponent> machine, int zone)
    {
        // From zone 0 the hero runs at once. From later zones the weapon is lowered first, and
        // HeroPreparePatrolMoveStateSystem then starts the run.
        if (zone == 0)
            machine.StartPatrolMove(targetZoneNumber: 1);
        else
            machine.StartPreparePatrolMove(PrepareTime);
    }
}
