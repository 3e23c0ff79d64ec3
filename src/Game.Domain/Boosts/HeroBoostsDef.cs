/*
 * Holds the boosts that one table row can give to a hero, with each field tying a table key to a
 * HeroParameter. Buff modifiers register such a row on the target of the buff or on the hero who
 * gave it. DescriptionArgs also reads the fields by reflection and turns their keys into the words
 * that descriptions use.
 */
using Velmora.Boosts;
using Velmora.DirtyDataEditor;
using static Game.Domain.Boosts.HeroParameter;

namespace Game.Domain.Boosts;

/// <summary>
/// A new public field needs both attributes: DescriptionArgs reads them without a null check while
/// it builds its mapping. A parameter may stand on one field only, because its name becomes a
/// dictionary key and a duplicate throws.
/// </summary>
[DDEObject]
public sealed class HeroBoostsDef : BoostsBaseDef<HeroParameter>
{
    [DDE("max_health", null), Parameter(HeroMaxHealth)] public BigDoubleBoostDef? maxHealth;
    [DDE("damage", null), Parameter(HeroDamage)] public BigDoubleBoostDef? damage;
    [DDE("defence", null), Parameter(HeroDefence)] public BigDoubleBoostDef? defence;
    [DDE("barricade_resist", null), Parameter(HeroBarricadeResistPercent)] public BigDoubleBoostDef? barricadeResist;
    [DDE("resist", null), Parameter(HeroResistPercent)] public BigDoubleBoostDef? resist;
    [DDE("max_ammo", null), Parameter(HeroMaxAmmo)] public BigDoubleBoostDef? maxAmmo;
    /// <summary>
    /// Counted among the nuisances in DescriptionArgs, so a smaller number is the better one, while
    /// reload_speed below counts as better when it grows.
    /// </summary>
    [DDE("reload_time", null), Parameter(HeroReloadTime)] public BigDoubleBoostDef? reloadTime;
    [DDE("barricade_health", null), Parameter(HeroBarricadeMaxHealth)] public BigDoubleBoostDef? barricadeHealth;
    [DDE("deflect", null), Parameter(HeroDeflectPercent)] public BigDoubleBoostDef? deflect;
    [DDE("deflect_heal", null), Parameter(HeroDeflectHealPercent)] public BigDoubleBoostDef? deflectHeal;
    [DDE("instant_reload", null), Parameter(HeroInstantReloadChance)] public BigDoubleBoostDef? instantReload;
    [DDE("reload_speed", null), Parameter(HeroReloadSpeedPercent)] public BigDoubleBoostDef? reloadSpeed;
    [DDE("extra_critical_damage", null), Parameter(HeroExtraCriticalDamagePercent)] public BigDoubleBoostDef? extraCriticalDamage;
    [DDE("extra_critical_damage_from_stealth", null), Parameter(HeroExtraCriticalDamageFromStealthPercent)] public BigDoubleBoostDef? extraCriticalDamageFromStealth;
    [DDE("healing_damage", null), Parameter(HeroHealingDamagePercent)] public BigDoubleBoostDef? healingDamage;
    [DDE("life_steal", null), Parameter(HeroLifeStealPercent)] public BigDoubleBoostDef? lifeSteal;
    [DDE("bonus_damage", null), Parameter(HeroBonusDamagePercent)] public BigDoubleBoostDef? bonusDamage;
    /// <summary>
    /// BuffModifierModel.TransfersDamage checks this field for null first and builds the hero
    /// preview only when the row has it.
    /// </summary>
    [DDE("transfer_damage", null), Parameter(HeroDamageTransferPercent)] public BigDoubleBoostDef? damageTransfer;
    [DDE("cover_regen", null), Parameter(HeroCoverRegenPercent)] public BigDoubleBoostDef? coverRegen;
    [DDE("health_regen", null), Parameter(HeroHealthRegenPercent)] public BigDoubleBoostDef? healthRegen;
    [DDE("extra_health_regen_mul", null), Parameter(HeroExtraHealthRegenMul)] public BigDoubleBoostDef? extraHealthRegen;
    /// <summary>
    /// The wording comes from the key and not from the parameter: HeroOverHealToForcePercent reads
    /// "over heal force".
    /// </summary>
    [DDE("over_heal_force", null), Parameter(HeroOverHealToForcePercent)] public BigDoubleBoostDef? overHealForce;
    [DDE("collect_damage_force", null), Parameter(HeroCollectDamageToForcePercent)] public BigDoubleBoostDef? collectDamageForce;
}
