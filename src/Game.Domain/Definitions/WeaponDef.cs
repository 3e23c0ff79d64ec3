/*
 * Holds the table row of one weapon: its damage, timings, recoil, effects and kinds. Units refer
 * to it through UnitDef.weaponKey, and it refers in turn to a ProjectileDef row. Columns with a
 * second argument may be left out of a row.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class WeaponDef
{
    [DDE("key")] public string key;
    [DDE("damage_percent")] public BigDouble damagePercent;
    /// <summary>
    /// The column is max_damage_percent, without the word "charge", so look for that name in the
    /// tables.
    /// </summary>
    [DDE("max_damage_percent")] public BigDouble maxChargeDamagePercent;
    [DDE("accuracy_angle")] public BigDouble accuracyAngle;
    [DDE("start_delay", 0)] public BigDouble startDelay;
    [DDE("end_delay", 0)] public BigDouble endDelay;
    [DDE("spin_speed", 0)] public BigDouble spinSpeed;
    [DDE("cooling_speed", 0)] public BigDouble coolingSpeed;
    [DDE("shot_count", 0)] public BigDouble shotCount;
    [DDE("charge_speed", 0)] public BigDouble chargeSpeed;
    [DDE("shoot_always", false)] public bool shootAlways;
    [DDE("has_penetration", false)] public bool hasPenetration;
    [DDE("energy_gain", 0)] public float energyGain;
    [DDE("muzzle_effect", null), AssetOf("prefabs")] public string? muzzleEffect;
    [DDE("range_damage_multiplier")] public float rangeDamageMultiplier;
    [DDE("shaking_amplitude", 0)] public float shakingAmplitude;
    [DDE("shaking_ease_speed", 0)] public float shakingEaseSpeed;
    [DDE("bullet_speed", 0)] public float bulletSpeed;
    /// <summary>
    /// Defaults to 10 and not to 0 like the shaking values, so a row that is silent about it still
    /// has a recovery speed.
    /// </summary>
    [DDE("recoil_recovery_speed", 10)] public float recoilRecoverySpeed;
    /// <summary>
    /// Null tells a weapon without a radius from one whose radius is given as 0.
    /// </summary>
    [DDE("damage_radius", null)] public BigDouble? damageRadius;
    [DDE("has_bullet_line", false)] public bool hasBulletLine;
    [DDE("projectile_key"), KeyOf(typeof(ProjectileDef))] public string projectileKey;
    [DDE("shoot_type")] public ShootType shootType;
    [DDE("weapon_type")] public WeaponType weaponType;
    [DDE("weapon_animation_type")] public WeaponAnimationType weaponAnimationType;
    [DDE("range")] public WeaponRange range;
    /// <summary>
    /// Looked up among the "ui" assets, while the muzzle effect comes from "prefabs".
    /// </summary>
    [DDE("crosshair_prefab", null), AssetOf("ui")] public string? crosshairViewPrefab;
}
