/*
 * Holds the boosts that one table row can give to the weapon of a hero, each tied to a
 * WeaponParameter.
 */
using Velmora.Boosts;
using Velmora.DirtyDataEditor;
using static Game.Domain.Boosts.WeaponParameter;

namespace Game.Domain.Boosts;

[DDEObject]
public sealed class WeaponBoostsDef : BoostsBaseDef<WeaponParameter>
{
    [DDE("energy_gain", null), Parameter(WeaponEnergyGain)] public BigDoubleBoostDef? energyGain;
    [DDE("shot_count", null), Parameter(WeaponShotCount)] public BigDoubleBoostDef? shotCount;
    [DDE("damage_radius", null), Parameter(WeaponDamageRadius)] public BigDoubleBoostDef? damageRadius;
    [DDE("extra_accuracy", null), Parameter(WeaponExtraAccuracyPercent)] public BigDoubleBoostDef? extraAccuracy;
    /// <summary>
    /// The same key in the unit table counts as a nuisance when it grows, but this one does not:
    /// IsLessBetter looks at the parameter name, not at the key.
    /// </summary>
    [DDE("extra_fire_rate", null), Parameter(WeaponExtraFireRatePercent)] public BigDoubleBoostDef? extraFireRate;
    [DDE("area_count_damage", null), Parameter(WeaponAreaCountDamagePercent)] public BigDoubleBoostDef? extraAreaCountDamage;
    [DDE("charge_speed", null), Parameter(WeaponChargeSpeed)] public BigDoubleBoostDef? chargeSpeed;
}
