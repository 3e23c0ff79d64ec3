/*
 * Names the numbers of a weapon; those without a field in WeaponBoostsDef get no wording in
 * DescriptionArgs.
 */
namespace Game.Domain.Boosts;

public enum WeaponParameter
{
    WeaponDamageMultiplier,
    WeaponDamageMaxMultiplier,
    WeaponFireDelay,
    WeaponShotCount,
    WeaponDamageRadius,
    WeaponEnergyGain,
    WeaponChargeSpeed,
    WeaponSpinSpeed,
    WeaponExtraFireRatePercent,
    WeaponExtraAccuracyPercent,
    WeaponAreaCountDamagePercent,
}
