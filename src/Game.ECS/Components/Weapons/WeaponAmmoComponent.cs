/*
 * Keeps a weapon's remaining rounds beside the most it holds.
 */
namespace Game.ECS.Components.Weapons;

public struct WeaponAmmoComponent
{
    public int maxAmmo;
    public int currentAmmo;
}
