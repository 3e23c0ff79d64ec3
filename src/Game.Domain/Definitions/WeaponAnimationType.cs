/*
 * Numbers the weapon animations from 1 to 4, so an unset value of 0 matches none of them.
 */
namespace Game.Domain.Definitions;

public enum WeaponAnimationType
{
    Rifle = 1,
    MachineGun,
    HandGun,
    RocketLauncher,
}
