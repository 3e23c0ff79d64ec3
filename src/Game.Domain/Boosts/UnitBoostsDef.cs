/*
 * Holds the boosts that one table row can give to the unit that carries a buff, each tied to a
 * UnitParameter.
 */
using Velmora.Boosts;
using Velmora.DirtyDataEditor;
using static Game.Domain.Boosts.UnitParameter;

namespace Game.Domain.Boosts;

[DDEObject]
public sealed class UnitBoostsDef : BoostsBaseDef<UnitParameter>
{
    /// <summary>
    /// Shares its key with the hero table without a clash, since DescriptionArgs maps by parameter
    /// name: UnitMaxHealth and HeroMaxHealth both read "max health". For units, though, growth
    /// counts as bad for the player.
    /// </summary>
    [DDE("max_health", null), Parameter(UnitMaxHealth)] public BigDoubleBoostDef? maxHealth;
    [DDE("damage", null), Parameter(UnitDamage)] public BigDoubleBoostDef? damage;
    [DDE("defence", null), Parameter(UnitDefence)] public BigDoubleBoostDef? defence;
    [DDE("vulnerability", null), Parameter(UnitVulnerabilityPercent)] public BigDoubleBoostDef? vulnerability;
    [DDE("extra_vulnerability", null), Parameter(UnitExtraVulnerabilityPercent)] public BigDoubleBoostDef? extraVulnerability;
    [DDE("extra_damage", null), Parameter(UnitExtraDamagePercent)] public BigDoubleBoostDef? extraDamage;
    [DDE("extra_fire_rate", null), Parameter(UnitExtraFireRatePercent)] public BigDoubleBoostDef? extraFireRate;
    [DDE("decrease_damage", null), Parameter(UnitDecreaseDamagePercent)] public BigDoubleBoostDef? decreaseDamage;
}
