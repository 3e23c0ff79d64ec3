/*
 * Lets a table row boost the parameters of an ability, with one optional boost for each field. The
 * DDE attribute names the column, and the Parameter attribute names what the boost acts on. The
 * base class finds the fields by reflection, pairs each with its parameter in GetAllBoosts, and
 * registers the pairs in ApplyTo. A new public field therefore needs a Parameter attribute, or the
 * first read of the boosts fails on a null reference. Moving a field changes the order on screens
 * and which boost TryGetPrimaryBoost picks.
 */
using Velmora.Boosts;
using Velmora.DirtyDataEditor;
using static Game.Domain.Boosts.AbilityParameter;

namespace Game.Domain.Boosts;

[DDEObject]
public sealed class AbilityBoostsDef : BoostsBaseDef<AbilityParameter>
{
    /// <summary>
    /// Standing first, it is the primary boost whenever it is valid. A row with valid power and
    /// damage is represented by power; one with only damage and cooldown, by damage.
    /// </summary>
    [DDE("power", null), Parameter(AbilityExtraPower)] public BigDoubleBoostDef? power;
    [DDE("damage", null), Parameter(AbilityDamage)] public BigDoubleBoostDef? damage;
    [DDE("unit_percent_damage", null), Parameter(AbilityUnitPercentDamage)] public BigDoubleBoostDef? unitPercentDamage;
    [DDE("hero_damage", null), Parameter(AbilityHeroDamage)] public BigDoubleBoostDef? heroDamage;
    [DDE("hero_percent_damage", null), Parameter(AbilityHeroPercentDamage)] public BigDoubleBoostDef? heroPercentDamage;
    [DDE("damage_area", null), Parameter(AbilityDamageArea)] public BigDoubleBoostDef? damageArea;
    [DDE("barricade_damage", null), Parameter(AbilityBarricadeDamage)] public BigDoubleBoostDef? barricadeDamage;
    /// <summary>
    /// The plain and the percent heal are separate parameters, so a row can set either or both.
    /// </summary>
    [DDE("heal", null), Parameter(AbilityHeal)] public BigDoubleBoostDef? heal;
    [DDE("heal_percent", null), Parameter(AbilityHealPercent)] public BigDoubleBoostDef? healPercent;
    [DDE("unit_heal", null), Parameter(AbilityUnitHeal)] public BigDoubleBoostDef? unitHeal;
    [DDE("unit_heal_percent", null), Parameter(AbilityUnitHealPercent)] public BigDoubleBoostDef? unitHealPercent;
    [DDE("heal_by_hit_percent", null), Parameter(AbilityHealByHitPercent)] public BigDoubleBoostDef? healByHitPercent;
    [DDE("energy", null), Parameter(AbilityEnergy)] public BigDoubleBoostDef? energy;
    /// <summary>
    /// The column's name leaves out the unit: the value goes to a percent parameter.
    /// </summary>
    [DDE("bounce_damage", null), Parameter(AbilityProjectileBounceDamagePercent)] public BigDoubleBoostDef? bounceDamagePercent;
    [DDE("bounce_count", null), Parameter(AbilityProjectileBouncesCount)] public BigDoubleBoostDef? bounceCount;
    [DDE("bounce_on_death", null), Parameter(AbilityProjectileBounceOnDeath)] public BigDoubleBoostDef? bounceOnDeath;
    /// <summary>
    /// This and the next three fields also feed percent parameters, though only the field of
    /// unit_revive says so.
    /// </summary>
    [DDE("revive_health", null), Parameter(AbilityReviveHealthPercent)] public BigDoubleBoostDef? reviveHealth;
    [DDE("unit_revive", null), Parameter(AbilityUnitRevivePercent)] public BigDoubleBoostDef? unitRevivePercent;
    [DDE("repair", null), Parameter(AbilityRepairPercent)] public BigDoubleBoostDef? repair;
    [DDE("reload", null), Parameter(AbilityReloadPercent)] public BigDoubleBoostDef? reload;
    [DDE("force_field", null), Parameter(AbilityForceField)] public BigDoubleBoostDef? forceField;
    [DDE("force_field_transfer", null), Parameter(AbilityForceFieldTransferPercent)] public BigDoubleBoostDef? forceFieldTransfer;
    [DDE("chain_bonus_damage", null), Parameter(AbilityChainBonusDamagePercent)] public BigDoubleBoostDef? chainBonusDamage;
    [DDE("chain_reacts", null), Parameter(AbilityChainReacts)] public BigDoubleBoostDef? chainReacts;
    [DDE("cooldown", null), Parameter(AbilityCooldown)] public BigDoubleBoostDef? cooldown;
    [DDE("shots_count", null), Parameter(AbilityShotsCount)] public BigDoubleBoostDef? shotsCount;
    [DDE("buff_stacks", null), Parameter(AbilityBuffStacks)] public BigDoubleBoostDef? buffStacks;
    /// <summary>
    /// From here to extraForceField the values go to percent parameters of their own. For example,
    /// extra_damage feeds AbilityExtraDamagePercent while damage feeds AbilityDamage, so one
    /// doesn't replace the other.
    /// </summary>
    [DDE("extra_cast_speed", null), Parameter(AbilityExtraCastSpeedPercent)] public BigDoubleBoostDef? extraCastSpeed;
    [DDE("extra_projectile_speed", null), Parameter(AbilityExtraProjectileSpeedPercent)] public BigDoubleBoostDef? extraProjectileSpeed;
    [DDE("extra_projectile_damage", null), Parameter(AbilityExtraProjectileDamagePercent)] public BigDoubleBoostDef? extraProjectileDamage;
    [DDE("extra_damage", null), Parameter(AbilityExtraDamagePercent)] public BigDoubleBoostDef? extraDamage;
    [DDE("extra_heal", null), Parameter(AbilityExtraHealPercent)] public BigDoubleBoostDef? extraHeal;
    [DDE("extra_repair", null), Parameter(AbilityExtraRepairPercent)] public BigDoubleBoostDef? extraRepair;
    [DDE("extra_force_field", null), Parameter(AbilityExtraForceFieldPercent)] public BigDoubleBoostDef? extraForceField;
    /// <summary>
    /// Here begin the parameters for reactions. Their columns leave out the word react, so
    /// shot_chance is the chance to react on a shot.
    /// </summary>
    [DDE("shot_chance", null), Parameter(AbilityReactOnShotChance)] public BigDoubleBoostDef? shotChance;
    [DDE("shot_hit_chance", null), Parameter(AbilityReactOnShotHitChance)] public BigDoubleBoostDef? shotHitChance;
    [DDE("out_of_ammo_chance", null), Parameter(AbilityReactOnOutOfAmmoChance)] public BigDoubleBoostDef? outOfAmmoChance;
    /// <summary>
    /// Easily confused with hero_damage, which feeds AbilityHeroDamage; this one is the chance of a
    /// reaction.
    /// </summary>
    [DDE("hero_damage_chance", null), Parameter(AbilityReactOnHeroDamageChance)] public BigDoubleBoostDef? heroDamageChance;
    [DDE("cooldown_chance", null), Parameter(AbilityReactOnCooldownChance)] public BigDoubleBoostDef? cooldownChance;
    [DDE("on_lethal_damage_chance", null), Parameter(AbilityReactOnLethalDamageChance)] public BigDoubleBoostDef? onLethalDamageChance;
    /// <summary>
    /// A chance like its neighbours, as the column and the parameter show, though the field's name
    /// doesn't say so.
    /// </summary>
    [DDE("on_active_cast_chance", null), Parameter(AbilityReactOnActiveCastChance)] public BigDoubleBoostDef? onActiveCast;
    [DDE("on_death_chance", null), Parameter(AbilityReactOnDeathChance)] public BigDoubleBoostDef? onDeathChance;
    /// <summary>
    /// A count standing among chances, so its numbers mean something else than those around it.
    /// </summary>
    [DDE("on_bounces_count", null), Parameter(AbilityReactOnBouncesCount)] public BigDoubleBoostDef? onBouncesCount;
    [DDE("on_barricade_destroyed_chance", null), Parameter(AbilityReactOnBarricadeDestroyedChance)] public BigDoubleBoostDef? onBarricadeDestroyedChance;
    [DDE("on_barricade_repaired_chance", null), Parameter(AbilityReactOnBarricadeRepairedChance)] public BigDoubleBoostDef? onBarricadeRepairedChance;
    [DDE("on_buff_expired_chance", null), Parameter(AbilityReactOnBuffExpiredChance)] public BigDoubleBoostDef? onBuffExpiredChance;
    [DDE("on_effect_finish_chance", null), Parameter(AbilityReactOnEffectFinishChance)] public BigDoubleBoostDef? onEffectFinishChance;
    [DDE("on_projectile_destroyed_chance", null), Parameter(AbilityReactOnProjectileDestroyedChance)] public BigDoubleBoostDef? onProjectileDestroyedChance;
    [DDE("on_unit_death_chance", null), Parameter(AbilityReactOnUnitDeathChance)] public BigDoubleBoostDef? onUnitDeathChance;
    [DDE("on_unit_jump_finish_chance", null), Parameter(AbilityReactOnUnitJumpFinishChance)] public BigDoubleBoostDef? onUnitJumpFinishChance;
    [DDE("modify_shot_chance", null), Parameter(AbilityReactModifyShotChance)] public BigDoubleBoostDef? modifyShotChance;
    /// <summary>
    /// From here on the values feed the condition parameters: counts of hits, shots and kills, and
    /// a health percentage.
    /// </summary>
    [DDE("condition_shot_hits", null), Parameter(AbilityConditionShotHits)] public BigDoubleBoostDef? conditionShotHits;
    [DDE("condition_shot_critical_hits", null), Parameter(AbilityConditionShotCriticalHits)] public BigDoubleBoostDef? conditionShotCriticalHits;
    [DDE("condition_shots", null), Parameter(AbilityConditionShots)] public BigDoubleBoostDef? conditionShots;
    [DDE("condition_health_percent", null), Parameter(AbilityConditionHealthPercent)] public BigDoubleBoostDef? conditionHealthPercent;
    /// <summary>
    /// The column is condition_kills, not the field's name. Tables depend on the string in the
    /// attribute, so the two can differ.
    /// </summary>
    [DDE("condition_kills", null), Parameter(AbilityConditionKillCount)] public BigDoubleBoostDef? conditionKillCount;
}
