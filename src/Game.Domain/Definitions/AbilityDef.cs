/*
 * Describes one ability: its effects and their targets, its conditions, its boosts and what its
 * description needs. A row refers to others by key, so cast leads to AbilityCastDef, heroBuff to
 * BuffDef and conjureUnit to UnitDef. Each target column may be null, which means that the row
 * names no selector for that effect. SelectorKeys gathers the twelve target fields into a new
 * array on each call, nulls included, so its readers must allow for nulls, and a new target column
 * has to be added there too.
 */
using Game.Domain.Boosts;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

/// <summary>
/// Lists, split by spaces, the names that the row's formulas may use: n, dmg, health, uses, chain
/// and power.
/// </summary>
[DDEObject, Variables("n dmg health uses chain power")]
public sealed class AbilityDef
{
    [DDE("key")] public string key;
    [DDE("is_activatable", false)] public bool isActivatable;
    [DDE("skill_key"), KeyOf(typeof(SkillDef))] public string skillKey;
    /// <summary>
    /// Points back into the ability table itself, as two of the condition keys below do.
    /// </summary>
    [DDE("meta_ability_key", null), KeyOf(typeof(AbilityDef))] public string? metaAbilityKey;
    [DDE("max_uses", 0)] public BigDouble maxUses;
    [DDE("start_with_cooldown", false)] public bool startWithCooldown;
    [DDE("targets_count", 0)] public BigDouble targetsCount;
    /// <summary>
    /// Holds a key from the TargetSelectorsKeys constants, not the key of a table row. The eleven
    /// columns below work the same way, and together they make up SelectorKeys.
    /// </summary>
    [DDE("hero_buff_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? heroBuffTarget;
    [DDE("unit_buff_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? unitBuffTarget;
    [DDE("heal_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? healTarget;
    [DDE("energy_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? energyTarget;
    [DDE("revive_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? reviveTarget;
    [DDE("damage_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? damageTarget;
    [DDE("repair_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? repairTarget;
    [DDE("reload_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? reloadTarget;
    [DDE("force_field_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? forceFieldTarget;
    [DDE("hero_damage_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? heroDamageTarget;
    [DDE("unit_heal_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? unitHealTarget;
    [DDE("unit_revive_target", null), KeyOf(typeof(CoreConstants.TargetSelectorsKeys))] public string? unitReviveTarget;
    /// <summary>
    /// Null asks for nothing when tested through ConditionExtensions.Holds, which then returns true
    /// without calculating.
    /// </summary>
    [DDE("execute_condition_expression", null)] public FormulaPredicate? executeConditionExpression;
    [DDE("cast_condition_expression", null)] public FormulaPredicate? castConditionExpression;
    /// <summary>
    /// A whole selector written into the row instead of a key, so SelectorKeys doesn't include it.
    /// </summary>
    [DDE("overwrite_selector", null)] public TargetSelectorDef? customSelector;
    [DDE("hero_buff", null), KeyOf(typeof(BuffDef))] public string? heroBuff;
    [DDE("unit_buff", null), KeyOf(typeof(BuffDef))] public string? unitBuff;
    /// <summary>
    /// Has no target column of its own, unlike the hero and unit buffs above.
    /// </summary>
    [DDE("projectile_buff", null), KeyOf(typeof(BuffDef))] public string? projectileBuff;
    /// <summary>
    /// Base and meta each come as a plain set and a react set. A null set means that the row has
    /// none, so check before reading its boosts.
    /// </summary>
    [DDE("base", null)] public AbilityBoostsDef? baseBoosts;
    [DDE("react", null)] public AbilityBoostsDef? baseReactBoosts;
    [DDE("meta", null)] public AbilityBoostsDef? metaBoosts;
    [DDE("meta_react", null)] public AbilityBoostsDef? metaReactBoosts;
    [DDE("meta_buff", null)] public BuffBoostsDef? metaBuffBoosts;
    [DDE("meta_buff_key", null), KeyOf(typeof(BuffDef))] public string? metaBuffKey;
    /// <summary>
    /// One set of boosts per tag. It is empty and not null when the row has none, so it can be
    /// looped over without a null check.
    /// </summary>
    [DDE("tag", DDE.Empty)] public Dictionary<string, AbilityBoostsDef> tagBase;
    /// <summary>
    /// Four keys into three tables: abilities for the cast and the finished effect, buffs for the
    /// expiry, units for the death.
    /// </summary>
    [DDE("condition_active_cast_key", null), KeyOf(typeof(AbilityDef))] public string? conditionActiveCastKey;
    [DDE("condition_finish_effect_key", null), KeyOf(typeof(AbilityDef))] public string? conditionFinishEffectKey;
    [DDE("condition_expire_buff_key", null), KeyOf(typeof(BuffDef))] public string? conditionExpireBuffKey;
    [DDE("condition_death_unit_key", null), KeyOf(typeof(UnitDef))] public string? conditionDeathUnitKey;
    [DDE("condition_react_any_owner", false)] public bool anyOwner;
    [DDE("condition_react_except_owner", false)] public bool exceptOwner;
    [DDE("condition_react_on_reaction_cast_only", false)] public bool conditionReactOnReactionCastOnly;
    [DDE("revives_count", 0)] public int revivesCount;
    [DDE("prevent_death_on_use", false)] public bool preventDeathOnUse;
    [DDE("cancel_buffs_on_cast", false)] public bool cancelBuffsOnCast;
    [DDE("allow_heal_revive", false)] public bool allowHealRevive;
    [DDE("description_args", DDE.Empty)] public List<string> descriptionArgs;
    [DDE("description_weapon", null), KeyOf(typeof(WeaponType))] public string? descriptionWeapon;
    [DDE("description_role", null), KeyOf(typeof(HeroRole))] public string? descriptionRole;
    /// <summary>
    /// Has three states: true, false, and null when the row says nothing.
    /// </summary>
    [DDE("description_owner", null)] public bool? descriptionOwner;
    [DDE("conjure_unit_key", null), KeyOf(typeof(UnitDef))] public string? conjureUnit;
    [DDE("cast_unit_key", null), KeyOf(typeof(UnitDef))] public string? castUnit;
    [DDE("consume_buff_key", null), KeyOf(typeof(BuffDef))] public string? consumeBuffKey;
    [DDE("consume_buff_stacks", 0)] public int consumeBuffStacks;
    /// <summary>
    /// With key and skill_key, one of the three columns without a default.
    /// </summary>
    [DDE("cast"), KeyOf(typeof(AbilityCastDef))] public string cast;
    [DDE("ray_effect", null), AssetOf("prefabs")] public string? rayEffect;

    /// <summary>The target selectors that the ability's effects name.</summary>
    public string?[] SelectorKeys =>
    [
        heroBuffTarget, unitBuffTarget, healTarget, energyTarget, reviveTarget, damageTarget,
        repairTarget, reloadTarget, forceFieldTarget, heroDamageTarget, unitHealTarget, unitReviveTarget,
    ];
}
