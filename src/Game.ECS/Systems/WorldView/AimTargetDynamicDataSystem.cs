using Engine.Reactive;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Weapons;
using Game.ECS.DynamicData;
using Game.ECS.Systems.Aiming;

namespace Game.ECS.Systems.WorldView;

/// <summary>Shows the crosshair of the selected hero: where the hero aims, or in cover at the mouse, as a sign of what a press would aim at.</summary>
public sealed class AimTargetDynamicDataSystem : EntityDynamicDataSystem<AimTargetUiDynamicData>
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<AimTargetComponent> aims;
    [Inject] readonly ComponentStore<HeroAimPressComponent> presses;
    [Inject] readonly ComponentStore<AimTargetDetectedMarker> detections;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<WeaponAmmoComponent> ammo;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly HeroPointingSystem pointing;

    bool isHiding;

    // During a change of hero there are two.
    protected override int UsualCount => 2;

    protected override FilterBuilder Owners => World.Filter
        .With<HeroComponent>().With<HeroSelectedMarker>().With<AimTargetComponent>().With<WeaponComponent>().With<WeaponAmmoComponent>()
        .Without<HeroDeadMarker>();

    public override void OnAwake()
    {
        base.OnAwake();
        isHiding = false;
    }

    /// <summary>Holds for whoever is selected, until it is shown again or the battle ends.</summary>
    public void HideAllCrosshair() => isHiding = true;

    public void ShowAllCrosshair() => isHiding = false;

    protected override AimTargetUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, AimTargetUiDynamicData data)
    {
        ref readonly var weapon = ref weapons.Get(entity);
        var magazine = ammo.Get(entity);
        data.WorldPos = pointing.IsCrosshairAtMouse ? pointing.Pointed.Point : aims.Get(entity).targetPosition;
        data.Weapon.Value = weapon.model;
        data.MaxAmmo.Value = magazine.maxAmmo;
        data.CurrentAmmo.Value = magazine.currentAmmo;
        data.Charge.Value = weapon.charge;
        data.IsHolding.Value = inputs.Get(entity).isHolding;
        data.Recoil.Value = weapon.recoil;
        data.AimTransition.Value = heroes.Get(entity).aimingWeight;
        data.HasTarget.Value = pointing.IsCrosshairAtMouse
            ? pointing.Pointed.IsWorthShot
            : detections.Has(entity) || (presses.TryGet(entity, out var press) && press.isWorthShot);
        data.IsHiding.Value = isHiding;
    }
}
