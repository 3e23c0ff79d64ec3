/*
 * Runs the fight state of the map's hero. Attack makes the state component for a hero who enters
 * the state, and Fight then counts down two delays on each update, one for choosing a target and
 * one for shooting. The target marker decides whether a shot goes off and is also read by the
 * systems that turn and animate the hero, while the damage goes to all units in danger. When the
 * mission's spawner is gone or completed, the state machine gets FightDone.
 */
using Engine.Audio;
using Game.ECS.Components.MapHeroes;
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Missions;
using Game.ECS.Components.Navigation;
using Game.ECS.Requests.MapUnits;
using Game.ECS.Systems.MapHeroes;
using Game.ECS.Systems.Weapons;

namespace Game.ECS.Systems.MapHeroBehaviour;

/// <summary>The hero stands in front of a mission and fires at the enemies there, until the mission is won.</summary>
public sealed class MapHeroFightStateSystem : SystemBase
{
    const float SHOOT_DELAY = 1.5f;
    const float ChangeTargetDelay = 1;
    const string ShotSound = "map_shot";

    [Inject] readonly ComponentStore<MapHeroComponent> heroes;
    [Inject] readonly ComponentStore<MapHeroStates.Fight> fights;
    [Inject] readonly ComponentStore<MapHeroFightStateComponent> states;
    [Inject] readonly ComponentStore<MapHeroHasTargetMarker> targets;
    [Inject] readonly ComponentStore<MapUnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<MissionSpawnerCompletedMarker> completed;
    [Inject] readonly ComponentStore<MissionSpawnerInDangerMarker> dangers;
    [Inject] readonly RequestChannel<MapUnitDamageRequest> damage;
    [Inject] readonly MapHeroAnimatorSystem bodies;
    [Inject] readonly WeaponMuzzleEffectSystem muzzles;
    [Inject] readonly SoundWorld sounds;

    StateProcessor<MapHeroFightStateComponent> processor;
    Filter unitsInDanger;

    public override void OnAwake()
    {
        processor = new(World.Filter.With<MapHeroComponent>().With<MapHeroStates.Fight>().Build(), Attack);
        unitsInDanger = World.Filter.With<MapUnitComponent>().With<MapUnitInDangerMarker>().Without<MapUnitDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        // Has to come before the loop, which reads the state component of each hero in the
        // processor.
        processor.Process();
        foreach (var hero in processor.Entities)
            if (fights.Get(hero).targetSpawnerEntity is var spawner && World.IsLive(spawner) && !completed.Has(spawner))
                Fight(hero, ref states.Get(hero), deltaTime);
            else
                heroes.Get(hero).stateMachine.FightDone();
    }

    public override void Dispose() => processor.Dispose();

    MapHeroFightStateComponent Attack(Entity hero)
    {
        World.StopNavigation(hero);
        dangers.Set(fights.Get(hero).targetSpawnerEntity, new() { dangerPosition = heroes.Get(hero).position });
        // changeTargetDelay starts at 0, so the first time step takes it below zero and a target
        // can be chosen at once, while the first shot has to wait out the 1.5 seconds.
        return new() { shootDelay = SHOOT_DELAY };
    }

    void Fight(Entity hero, ref MapHeroFightStateComponent state, float deltaTime)
    {
        state.changeTargetDelay -= deltaTime;
        var hasTarget = targets.TryGet(hero, out var target);
        if (!hasTarget && state.changeTargetDelay < 0 && TryFindTargetUnit(out var unit))
        {
            state.changeTargetDelay = ChangeTargetDelay;
            targets.Set(hero, new() { targetEntity = unit });
            return;
        }
        // A new target needs changeTargetDelay below zero, and it was set to 1 at the last choice.
        // If the target dies from a shot 1.5 seconds after that, the delay is already at about
        // -0.5 and the next update can choose another.
        if (hasTarget && (!World.IsLive(target.targetEntity) || deadUnits.Has(target.targetEntity)))
        {
            targets.Remove(hero);
            return;
        }

        state.shootDelay -= deltaTime;
        if (state.shootDelay > 0)
            return;
        // Starts anew without a target too: if the delay runs out just before one is chosen, the
        // shot comes about 1.5 seconds later.
        state.shootDelay = SHOOT_DELAY;
        if (hasTarget)
            Shoot(hero);
    }

    // One shot hits all enemies in danger.
    void Shoot(Entity hero)
    {
        bodies.Shoot(hero);
        muzzles.PlayMuzzle(hero);
        sounds.PlayAt(ShotSound, heroes.Get(hero).position);
        foreach (var unit in unitsInDanger)
            damage.Publish(new(unit));
    }

    bool TryFindTargetUnit(out Entity unit)
    {
        // First() is only asked of a filter that has units. Otherwise the invalid entity fails the
        // check below, and the caller goes on without a target.
        unit = unitsInDanger.IsEmpty ? Entity.Invalid : unitsInDanger.First();
        return World.IsLive(unit);
    }

    struct MapHeroFightStateComponent
    {
        public float shootDelay;
        public float changeTargetDelay;
    }
}
