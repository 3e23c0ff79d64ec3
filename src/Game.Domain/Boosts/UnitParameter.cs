/*
 * Names the numbers of a unit that boosts change, with member names unique among the parameter
 * sets.
 */
namespace Game.Domain.Boosts;

public enum UnitParameter
{
    UnitMaxHealth,
    UnitDamage,
    UnitDefence,
    UnitVulnerabilityPercent,
    UnitExtraVulnerabilityPercent,
    UnitExtraDamagePercent,
    UnitExtraFireRatePercent,
    UnitDecreaseDamagePercent,
}
