/*
 * Counts down the time left in the reloading marker, then fills the magazine and takes the marker
 * off, which also lets UnitRotationSystem turn the unit round again.
 */
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Units;

public sealed class UnitWeaponReloadSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitReloadingMarker> reloads;
    [Inject] readonly ComponentStore<WeaponAmmoComponent> magazines;

    Filter reloading;

    /// <summary>
    /// While a unit has the firing component its countdown rests, and later goes on from where it
    /// was.
    /// </summary>
    public override void OnAwake() => reloading = World.Filter.With<UnitReloadingMarker>().With<WeaponAmmoComponent>().Without<UnitFiringComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in reloading)
        {
            if ((reloads.Get(entity).duration -= deltaTime) > 0)
                continue;
            ref var magazine = ref magazines.Get(entity);
            magazine.currentAmmo = magazine.maxAmmo;
            reloads.Remove(entity);
        }
    }
}
