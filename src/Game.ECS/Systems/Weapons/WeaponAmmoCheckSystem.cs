/*
 * Keeps WeaponHasAmmoMarker in step with the rounds left, so that the filter in WeaponSystem
 * passes over empty weapons.
 */
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Weapons;

public sealed class WeaponAmmoCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<WeaponAmmoComponent> ammo;
    [Inject] readonly ComponentStore<WeaponHasAmmoMarker> loaded;
    [Inject] readonly EventChannel<WeaponOutOfAmmoEvent> outOfAmmo;

    Filter weapons;

    public override void OnAwake() => weapons = World.Filter.With<WeaponAmmoComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var weapon in weapons)
        {
            if (ammo.Get(weapon).currentAmmo > 0)
                loaded.Add(weapon);
            else if (loaded.Has(weapon))
            {
                // The marker doubles as memory: going from 1 round to 0 gets here once, and later
                // updates find no marker and send nothing.
                loaded.Remove(weapon);
                outOfAmmo.NextFrame(new WeaponOutOfAmmoEvent(weapon));
            }
        }
    }
}
