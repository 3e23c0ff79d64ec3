/*
 * Holds one hero's row from the content tables: plain numbers, formulas, prefab names and keys
 * into other tables. The text in a field's DDE attribute is the column name, so a C# field can be
 * renamed freely while changing that text breaks the link to the table. The class only carries
 * data: a formula here is not yet a number, and a key is only text that the reader must look up.
 */
using Game.Domain.Boosts;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, Variables("n t i_t m health damage defence additional_summon_weight")]
public sealed class HeroDef
{
    [DDE("key")] public string key;
    [DDE("role", HeroRole.Damage)] public HeroRole role;
    [DDE("base_max_ammo")] public BigDouble baseMaxAmmo;
    [DDE("base_reload_time")] public BigDouble baseReloadTime;
    [DDE("base_barricade_health")] public BigDouble baseBarricadeHealth;
    [DDE("max_defence_percent")] public BigDouble maxDefencePercent;
    [DDE("aiming_transition_time")] public float aimingTransitionTime;
    [DDE("rotation_speed", 0)] public BigDouble rotationSpeed;
    [DDE("extra_critical_damage_from_stealth_percent")] public BigDouble extraCriticalDamageFromStealth;
    /// <summary>
    /// This formula has its own list of variables, t and i_t, both of which also stand in the list
    /// of the class.
    /// </summary>
    [DDE("tier_to_modifier"), Variables("t i_t")] public FormulaBigDouble tierToModifier;
    [DDE("tier_to_max_level")] public FormulaBigDouble tierMaxLevel;
    [DDE("power_rating")] public FormulaBigDouble powerRating;
    [DDE("summon_weight")] public FormulaBigDouble summonWeight;
    [DDE("progression"), Variables("n t m")] public HeroBoostsDef progression;
    /// <summary>
    /// Amounts by currency key, so one price can ask for several currencies at once.
    /// </summary>
    [DDE("price"), KeyOf(typeof(CurrencyDef))] public Dictionary<string, FormulaBigDouble> price;
    [DDE("initial_tier")] public int initialTier;
    [DDE("prefab"), AssetOf("prefabs")] public string prefab;
    [DDE("body_skin"), AssetOf("prefabs")] public string bodySkinPrefab;
    [DDE("weapon_skin"), AssetOf("prefabs")] public string weaponSkinPrefab;
    [DDE("barricade_prefab"), AssetOf("prefabs")] public string barricadePrefab;
    [DDE("weapon_key"), KeyOf(typeof(WeaponDef))] public string weaponKey;
    [DDE("preview_animation", null)] public string? previewAnimation;
    [DDE("copy_currency"), KeyOf(typeof(CurrencyDef))] public string copyCurrency;
    [DDE("is_default", false)] public bool isDefault;
    [DDE("unlock_burst_lvl", 0)] public int unlockBurstLvl;
}
