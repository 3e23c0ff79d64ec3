/*
 * Holds the table row of one kind of unit: its base amounts, abilities and timings, and the keys
 * that tie it to its spawn rules, weapon, prefabs and child units. The attributes map columns to
 * fields, and a second argument is the value for a row that leaves the column out. Rows refer to
 * one another by key and not by object, so a renamed key must change wherever it is used. The
 * object also carries commonBoosts, which isn't a column and is shared by the enemies of the kind,
 * so nothing about a single enemy may go there.
 */
using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class UnitDef
{
    [DDE("key")] public string key;
    [DDE("prefab"), AssetOf("prefabs")] public string prefab;
    [DDE("base_max_health")] public BigDouble baseMaxHealth;
    [DDE("base_damage")] public BigDouble baseDamage;
    [DDE("base_defence")] public BigDouble baseDefence;
    [DDE("base_movement_speed")] public BigDouble baseMovementSpeed;
    [DDE("max_ammo")] public BigDouble maxAmmo;
    [DDE("danger_type")] public UnitDangerType dangerType;
    [DDE("type")] public UnitType type;
    [DDE("barricade_damage")] public BigDouble barricadeDamage;
    [DDE("max_defence_percent")] public BigDouble maxDefencePercent;
    [DDE("keep_target_time")] public float keepTargetTime;
    [DDE("ability_cooldown", 0)] public float abilityCooldown;
    [DDE("can_attack", false)] public bool canAttack;
    [DDE("can_jump", false)] public bool canJump;
    [DDE("is_kamikaze", false)] public bool isKamikaze;
    [DDE("reach_distance", 0)] public float reachDistance;
    [DDE("jump_cooldown", 0)] public float jumpCooldown;
    [DDE("teleport_cooldown", 0)] public float teleportCooldown;
    [DDE("fire_time", 0)] public float fireTime;
    [DDE("prepare_fire_time", 0)] public float prepareFireTime;
    [DDE("base_decrease_damage_percent", 0)] public BigDouble baseDecreaseDamagePercent;
    /// <summary>
    /// Has no default, unlike the weapon key, so a row is expected to name its UnitSpawnDef.
    /// </summary>
    [DDE("spawn"), KeyOf(typeof(UnitSpawnDef))] public string spawn;
    [DDE("wait_death_animation", false)] public bool waitDeathAnimation;
    [DDE("can_teleport", false)] public bool canTeleport;
    [DDE("show_critical_on_segments_destroyed", false)] public bool showCriticalOnSegmentsDestroyed;
    /// <summary>
    /// Null means that the unit has no WeaponDef row, so readers must allow for it.
    /// </summary>
    [DDE("weapon_key", null), KeyOf(typeof(WeaponDef))] public string? weaponKey;
    [DDE("rarity", UnitRarity.Common)] public UnitRarity rarity;
    [DDE("special_behaviour_type", SpecialBehaviourType.None)] public SpecialBehaviourType specialBehaviourType;
    [DDE("rotation_speed", 0)] public BigDouble rotationSpeed;
    [DDE("focus_on_target_distance", 0)] public BigDouble focusOnTargetDistance;
    [DDE("turns_to_reload", false)] public bool turnsToReload;
    [DDE("death_effect_prefab", null), AssetOf("prefabs")] public string? deathEffectPrefab;
    [DDE("death_camera_shake", 0)] public float deathCameraShake;
    [DDE("child_units", DDE.Empty), KeyOf(typeof(UnitDef))] public Dictionary<string, string> childUnits;
    /// <summary>
    /// The default is the neutral factor: multiplying by 1 changes nothing, while 0 would wipe out
    /// the amount.
    /// </summary>
    [DDE("critical_point_mult", 1)] public BigDouble criticalPointMultiplier;
    /// <summary>
    /// Without a Variables attribute of its own, this condition may read only the names that all
    /// formulas share.
    /// </summary>
    [DDE("show_health_bar_condition", null)] public FormulaPredicate? showHealthBarCondition;
    [DDE("boost_tag", null)] public BoostTag? boostTag;
    [DDE("instant_death", false)] public bool instantDeath;
    [DDE("is_conjured", false)] public bool isConjured;
    [DDE("is_child", false)] public bool isChild;
    [DDE("is_civilian", false)] public bool isCivilian;
    /// <summary>
    /// Boosts grouped under a string key. The column is called "tagged", so table data must use
    /// that name and not the field's.
    /// </summary>
    [DDE("tagged", DDE.Empty)] public Dictionary<string, UnitBoostsDef> taggedUpgrades;
    [DDE("aim_stick_distance", 0)] public float aimStickDistance;
    [DDE("aim_lock_distance", 0)] public float aimLockDistance;
    [DDE("map_scale", 1)] public float mapScale;

    /// <summary>The boosts that UnitStats computes from the row, once for all enemies of the kind.</summary>
    internal BoostCollection<UnitParameter>? commonBoosts;
}
