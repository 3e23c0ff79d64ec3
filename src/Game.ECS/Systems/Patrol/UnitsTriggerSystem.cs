/*
 * Carries out the alarm for units with the triggered marker: the heroes lose their stealth, then
 * each unit drops its sight and its walk and either flees or waits for a target. The marker is an
 * order, not a state; Trigger removes it, so each order is carried out once. GetEscapeSpot is also
 * open to other callers.
 */
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Patrol;

/// <summary>Enemies who hear the alarm leave their rounds, to fight or to flee. From then on no hero is hidden.</summary>
public sealed class UnitsTriggerSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitTriggeredMarker> triggered;
    [Inject] readonly ComponentStore<UnitFieldOfViewComponent> fieldsOfView;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> desiredSpeeds;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;
    [Inject] readonly ComponentStore<WeaponNoMissMarker> sureShots;
    [Inject] readonly ComponentStore<StealthMissionEscapeSpotComponent> escapeSpots;
    [Inject] readonly LocationsModel locations;

    Filter alarmed;
    Filter enemies;
    Filter hiddenHeroes;
    Filter waysOut;

    public override void OnAwake()
    {
        alarmed = World.Filter.With<UnitComponent>().With<UnitTriggeredMarker>().Without<UnitDeadMarker>().Build();
        enemies = World.Filter.LivingOpponent().Build();
        hiddenHeroes = World.Filter.With<HeroComponent>().With<HeroInStealthMarker>().Without<HeroDeadMarker>().Build();
        waysOut = World.Filter.With<StealthMissionEscapeSpotComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        // When the last target of a puzzle has fallen, the crowd need not run any more.
        if (enemies.IsEmpty && locations.Current!.IsStealthPuzzle)
            return;
        // Stealth ends only if someone was alarmed, so this check comes before the heroes are
        // exposed.
        if (alarmed.IsEmpty)
            return;
        foreach (var hero in hiddenHeroes)
        {
            hidden.Remove(hero);
            sureShots.Remove(hero);
        }
        foreach (var entity in alarmed)
            Trigger(entity, ref units.Get(entity));
    }

    /// <summary>The nearest way out of the scene, or the farthest. The position itself if there is none.</summary>
    public Vector3 GetEscapeSpot(Vector3 position, bool nearest)
    {
        // The start values let the first spot in, as no distance is below 0. With spots at 3 and
        // 8, nearest gives the one at 3, otherwise the one at 8 is taken; of equals the last found
        // wins.
        var (found, best) = (position, nearest ? float.MaxValue : 0);
        foreach (var spot in waysOut)
        {
            var place = escapeSpots.Get(spot).root.Position;
            var distance = Vector3.Distance(position, place);
            if (nearest ? distance <= best : distance >= best)
                (found, best) = (place, distance);
        }
        return found;
    }

    void Trigger(Entity entity, ref UnitComponent unit)
    {
        triggered.Remove(entity);
        fieldsOfView.Remove(entity);
        World.StopNavigation(entity);
        // The model's own speed takes the place of the one used on the rounds.
        desiredSpeeds.Set(entity, new() { value = unit.model.Speed });
        // Those who flee take the farthest way out, not the nearest.
        if (unit.model.SpecialBehaviourType == SpecialBehaviourType.Escaping)
            unit.stateMachine.StartMove(GetEscapeSpot(unit.position, nearest: false));
        else
            unit.stateMachine.StartWaitTarget();
    }
}
