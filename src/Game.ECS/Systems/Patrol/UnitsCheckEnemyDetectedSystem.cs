/*
 * Turns the current deaths, shots and wounds into searches or detections, as long as each hero is
 * in stealth. Deaths and shots go to the unaware units, which begin to search or, if they are
 * searching already, find the hero by a death. A wound tells its victim at once who dealt it. A
 * detection is only recorded here; UnitsTriggerOnEnemyDetectedSystem raises the alarm from it.
 */
using Game.Domain.Definitions;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Projectiles;
using Game.ECS.Events.Units;

namespace Game.ECS.Systems.Patrol;

/// <summary>As long as nobody has been found out, sentries answer to what they hear: a comrade who falls beside them, a shot that lands, a wound.</summary>
public sealed class UnitsCheckEnemyDetectedSystem : SystemBase
{
    const float DETECT_ON_NEAR_KILL_DISTANCE = 4;

    [Inject] readonly EventChannel<UnitDiedEvent> deaths;
    [Inject] readonly EventChannel<ProjectileReachedEvent> landedShots;
    [Inject] readonly EventChannel<UnitDamagedEvent> hits;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hiddenHeroes;
    [Inject] readonly ComponentStore<WeaponNoMissMarker> sureShots;
    [Inject] readonly ComponentStore<UnitFromCurrentPatrolZoneMarker> nearHeroes;
    [Inject] readonly ComponentStore<UnitEnemyDetectedMarker> detections;

    Filter unaware;
    Filter exposedHeroes;

    public override void OnAwake()
    {
        unaware = World.Filter.With<UnitComponent>().With<PatrolZoneComponent>().With<UnitCanBeTriggeredMarker>().With<UnitStates.Patrol>()
            .Without<UnitShouldBeTriggeredMarker>().Without<UnitTriggeredMarker>().Without<UnitDeadMarker>().Build();
        exposedHeroes = World.Filter.With<HeroComponent>().Without<HeroInStealthMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        // One hero out of stealth is enough to end this, and the events of such a frame are not
        // looked at later.
        if (!exposedHeroes.IsEmpty)
            return;
        foreach (ref readonly var death in deaths.Current)
            if (units.TryGet(death.UnitId, out var dead) && World.IsLive(death.LastDamageDealerId))
                SearchEnemyNearOnUnitDied(dead.position, death.LastDamageDealerId);
        foreach (ref readonly var shot in landedShots.Current)
            if (heroes.TryGet(shot.SourceEntityId, out var hero))
                SearchEnemyOnShot(hero.position, shot.SourceEntityId);
        // The dead are passed over, since their deaths were handled above. The victim needn't be
        // among the unaware.
        foreach (ref readonly var hit in hits.Current)
            if (units.TryGet(hit.UnitId, out var unit) && !unit.model.IsDead && heroes.Has(hit.HeroDealerId))
                DetectEnemyOnNonLethalDamage(hit.UnitId, hit.HeroDealerId);
    }

    // A sentry who is searching already finds the heroes by this.
    void SearchEnemyNearOnUnitDied(Vector3 body, Entity hero)
    {
        foreach (var entity in unaware)
        {
            ref var unit = ref units.Get(entity);
            // At a distance of exactly 4 the sentry still notices.
            if (Vector3.Distance(unit.position, body) > DETECT_ON_NEAR_KILL_DISTANCE)
                continue;
            if (unit.stateMachine.IsSearchEnemyState())
                detections.Set(entity, new() { heroEntity = hero });
            else
                unit.stateMachine.StartSearchEnemy(body, hero, searchWithoutSight: true);
        }
    }

    void SearchEnemyOnShot(Vector3 shooter, Entity hero)
    {
        foreach (var entity in unaware)
        {
            ref var unit = ref units.Get(entity);
            // Distance plays no part here: the shot is noticed in the heroes' zone, and by
            // escaping units in any zone. Unlike a death, it tells a sentry who is already
            // searching nothing new.
            if ((nearHeroes.Has(entity) || unit.model.SpecialBehaviourType == SpecialBehaviourType.Escaping) && !unit.stateMachine.IsSearchEnemyState())
                unit.stateMachine.StartSearchEnemy(shooter, hero, searchWithoutSight: true);
        }
    }

    void DetectEnemyOnNonLethalDamage(Entity unit, Entity hero)
    {
        // Without the stealth marker the hero counts as exposed, so this wound closes the gate in
        // OnUpdate until the marker returns. Other hits of this frame are still handled.
        hiddenHeroes.Remove(hero);
        sureShots.Remove(hero);
        detections.Set(unit, new() { heroEntity = hero });
    }
}
