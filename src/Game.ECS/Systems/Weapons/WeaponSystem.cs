/*
 * Decides which weapons fire in this update and sends out what a round consists of. The filter
 * demands trigger, target and ammo, OnUpdate checks the delay and the release, and Fire does the
 * rest. It publishes requests that WeaponShotSystem turns into projectiles, and an event that
 * WeaponShellsEffectSystem reads. WeaponDelaySystem runs down the delay set here.
 */
using Game.Domain;
using Game.Domain.Definitions;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Weapons;
using Velmora.GameProperties;

namespace Game.ECS.Systems.Weapons;

/// <summary>Fires a round from every weapon that is ready, loaded and held on a target.</summary>
public sealed class WeaponSystem : SystemBase
{
    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly WeaponMuzzleEffectSystem muzzles;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<WeaponAmmoComponent> ammo;
    [Inject] readonly ComponentStore<AimTargetDetectedMarker> targets;
    [Inject] readonly ComponentStore<WeaponChargeReadyMarker> released;
    [Inject] readonly ComponentStore<WeaponNoMissMarker> sure;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;
    [Inject] readonly RequestChannel<WeaponShotRequest> shots;
    [Inject] readonly EventChannel<WeaponRoundEvent> rounds;

    Filter triggered;

    public override void OnAwake() => triggered = World.Filter
        .With<WeaponTriggerMarker>().With<AimTargetDetectedMarker>().With<WeaponHasAmmoMarker>().With<WeaponComponent>().With<WeaponAmmoComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        if (properties.Get(GameProperties.Booleans.DisableShooting))
            return;
        foreach (var entity in triggered)
        {
            ref var weapon = ref weapons.Get(entity);
            // Charged weapons and hidden heroes wait for WeaponChargeReadyMarker, even when the
            // delay is over.
            var isHeldBack = weapon.model.ShootType == ShootType.Charge || hidden.Has(entity);
            if (weapon.currentDelay <= 0 && (!isHeldBack || released.Has(entity)))
                Fire(entity, ref weapon);
        }
    }

    void Fire(Entity entity, ref WeaponComponent weapon)
    {
        // Spin moves the delay from StartDelay to EndDelay: with 0.2 and 0.1, a spin of 0.5 gives
        // 0.15.
        var delay = float.Lerp(weapon.model.StartDelay, weapon.model.EndDelay, Math.Clamp(weapon.spin, 0, 1));
        // Time overdue from the last wait is taken off, so long frames don't slow the fire. A
        // delay of 0.1 with 0.02 overdue becomes 0.08, but with 0.08 overdue it stays at 0.05,
        // half of it.
        weapon.currentDelay = MathF.Max(delay - weapon.overdue, delay / 2);
        muzzles.PlayMuzzle(entity);
        ammo.Get(entity).currentAmmo--;

        var origin = weapon.projectileSpawnPoint.Position;
        var offset = targets.Get(entity).aimTargetPosition - origin;
        var mostDegrees = sure.Has(entity) ? 0 : weapon.model.AccuracyAngle;
        // Each shot strays on its own, yet together they cost the one round taken above.
        for (var i = 0; i < weapon.model.ShotCount; i++)
            shots.Publish(new WeaponShotRequest(entity, origin, Stray(offset, mostDegrees)));
        rounds.NextFrame(new WeaponRoundEvent(entity));
    }

    // All fighters look along the street, so any axis across it is square to the shot.
    static Vector3 Stray(Vector3 offset, float mostDegrees)
    {
        var (y, x) = MathF.SinCos(RandomUtils.Range(0, MathF.Tau));
        // Even steps of the angle crowd the shots towards the middle. With 0 degrees the direction
        // stays exact.
        var angle = float.DegreesToRadians(RandomUtils.Range(0, mostDegrees));
        return Vector3.Transform(offset.NormalizedOrZero(), Quaternion.CreateFromAxisAngle(new Vector3(x, y, 0), angle));
    }
}
