/*
 * Decides in each update whether a unit has a firing component, which it gets only with a target
 * and no reload under way. Targets are requested here and set by UnitFindTargetSystem, so a unit
 * without one holds its fire until the request is answered. This side ages a target and removes it
 * when it is stale, dead or against a taunt.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.Units;

/// <summary>A unit that may shoot keeps a target, reloads when it is empty, and fires whenever it has both.</summary>
public sealed class UnitAllowShootCheckSystem : SystemBase
{
    const float ReloadTime = 2;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitHasTargetMarker> targets;
    [Inject] readonly ComponentStore<UnitFiringComponent> firing;
    [Inject] readonly ComponentStore<UnitReloadingMarker> reloading;
    [Inject] readonly ComponentStore<UnitTauntedMarker> taunts;
    [Inject] readonly ComponentStore<WeaponAmmoComponent> magazines;
    [Inject] readonly ComponentStore<HeroDeadMarker> deadHeroes;
    [Inject] readonly RequestChannel<UnitFindTargetRequest> findTarget;

    Filter allowed;
    Filter forbidden;

    public override void OnAwake()
    {
        allowed = World.Filter.With<UnitComponent>().With<UnitAllowFiringMarker>().With<WeaponComponent>().Without<UnitDeadMarker>().Build();
        forbidden = World.Filter.With<UnitFiringComponent>().Without<UnitAllowFiringMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in forbidden)
            firing.Remove(entity);
        foreach (var entity in allowed)
        {
            ref var unit = ref units.Get(entity);
            if (!unit.model.CanAttack)
                continue;
            // The check for a running reload keeps an empty magazine from starting the two seconds
            // again in every update.
            if (magazines.Get(entity).currentAmmo < 1 && !reloading.Has(entity))
                reloading.Set(entity, new() { duration = ReloadTime });
            ProcessTarget(ref unit, deltaTime);
            // This must follow ProcessTarget, so that a target dropped there stops the fire in the
            // same update.
            firing.Toggle(entity, targets.Has(entity) && !reloading.Has(entity));
        }
    }

    void ProcessTarget(ref UnitComponent unit, float deltaTime)
    {
        var entity = unit.selfEntity;
        if (!targets.Has(entity))
        {
            findTarget.Publish(new(entity));
            return;
        }

        // A unit never changes its target between aiming and firing: the player sees the aim and ducks.
        ref var target = ref targets.Get(entity);
        var isBetweenBursts = !firing.TryGet(entity, out var fire) || fire.delayAfterBurst > 0;
        // The delay is counted down even in mid-burst, but once it has run out the target stays
        // until the burst ends. A taunt or the hero's death does not wait.
        if (((target.keepTargetDelay -= deltaTime) <= 0 && isBetweenBursts) || NeedToChangeTarget(ref unit, target.targetEntity))
            targets.Remove(entity);
    }

    bool NeedToChangeTarget(ref UnitComponent unit, Entity target)
    {
        if (taunts.TryGet(unit.selfEntity, out var taunt))
        {
            // With ignoreTarget the taunt names the hero to avoid, otherwise the one to shoot, who
            // counts only while alive.
            var disobeys = taunt.ignoreTarget ? target == taunt.targetEntityId : target != taunt.targetEntityId && IsAlive(taunt.targetEntityId);
            if (disobeys)
                return unit.inTaunt = true;
        }
        else if (unit.inTaunt)
        {
            // The taunt is over: the target is dropped once for a free choice, and clearing the
            // flag keeps this from repeating.
            unit.inTaunt = false;
            return true;
        }
        return !IsAlive(target);
    }

    bool IsAlive(Entity hero) => World.IsLive(hero) && !deadHeroes.Has(hero);
}
