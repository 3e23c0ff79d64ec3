/*
 * Runs two clocks for each shooter, one for the burst and one for the aim, and turns them into the
 * trigger marker. The processor calls InitState for a unit that starts to fire and CleanupState
 * for one that stops, so the markers set here don't outlast the firing. In between, OnUpdate
 * refreshes the aim point and moves the clocks on. UnitWeaponAutoChargeSystem reads the same
 * pause.
 */
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Units;

/// <summary>The rhythm of an enemy's fire: take aim, hold the trigger, pause.</summary>
public sealed class UnitWeaponFireSystem : SystemBase
{
    const float ShortestPause = 0.3f;

    // A random difference, so that two units that arrive together don't fire at the same time.
    const float Jitter = 0.2f;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitFiringComponent> firing;
    [Inject] readonly ComponentStore<UnitHasTargetMarker> targets;
    [Inject] readonly ComponentStore<UnitWeaponVisualComponent> visuals;
    [Inject] readonly ComponentStore<WeaponTriggerMarker> triggers;
    [Inject] readonly ComponentStore<AimingMarker> aiming;
    [Inject] readonly ComponentStore<AimTargetDetectedMarker> aims;

    StateProcessor<UnitShootStateComponent> processor;

    // A shooter who runs empty or loses its target loses the firing component too, which ends its burst.
    public override void OnAwake() => processor = new(
        World.Filter.With<UnitComponent>().With<UnitFiringComponent>().With<WeaponComponent>().Without<UnitDeadMarker>().Build(), InitState, CleanupState);

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        foreach (var entity in processor.Entities)
        {
            UpdateFirePoint(entity);
            Fire(entity, ref firing.Get(entity), deltaTime);
        }
    }

    public override void Dispose() => processor.Dispose();

    UnitShootStateComponent InitState(Entity entity)
    {
        aiming.Add(entity);
        // The jitter is a head start: with a PrepareFireTime of 1, the first burst comes after 0.8
        // to 1 second.
        firing.Get(entity).prepareFireTime = RandomUtils.Range(0, Jitter);
        return new(entity, visuals.Get(entity).firingVisual);
    }

    /// <summary>
    /// Relies on a shooter having a target for as long as it has the firing component.
    /// </summary>
    void UpdateFirePoint(Entity entity) => aims.Set(entity, new() { aimTargetPosition = targets.Get(entity).targetPoint });

    void Fire(Entity entity, ref UnitFiringComponent fire, float deltaTime)
    {
        // Both clocks stand still during the pause, though the aim point still follows the target.
        if (fire.delayAfterBurst > 0)
        {
            fire.delayAfterBurst -= deltaTime;
            return;
        }

        // The aim for the next burst is taken while this one lasts.
        var model = units.Get(entity).model;
        fire.fireTime -= deltaTime;
        fire.prepareFireTime += deltaTime;
        // The aim clock starts again with the burst. With a FireTime of 2, a PrepareFireTime of
        // 1.5 is over before the burst ends, so the next follows right after the pause; one of 3
        // needs about another second.
        if (!triggers.Has(entity) && fire.prepareFireTime > model.PrepareFireTime)
        {
            (fire.fireTime, fire.prepareFireTime) = (model.FireTime, 0);
            triggers.Add(entity);
        }
        else if (triggers.Has(entity) && fire.fireTime < 0)
        {
            fire.delayAfterBurst = ShortestPause + RandomUtils.Range(0, Jitter);
            triggers.Remove(entity);
        }
        // The visual shows while the unit takes aim, and is off during the burst and the pause.
        visuals.Get(entity).firingVisual?.Active = !triggers.Has(entity) && fire.delayAfterBurst <= 0;
    }

    /// <summary>
    /// Works from the saved state alone, because the unit's components may be gone by now.
    /// </summary>
    void CleanupState(UnitShootStateComponent shooter)
    {
        shooter.PrepareFireVisual?.Active = false;
        aims.Remove(shooter.SelfEntity);
        aiming.Remove(shooter.SelfEntity);
        triggers.Remove(shooter.SelfEntity);
    }

    readonly record struct UnitShootStateComponent(Entity SelfEntity, SceneObject? PrepareFireVisual);
}
