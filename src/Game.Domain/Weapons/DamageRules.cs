using Game.Domain.Heroes;
using Game.Domain.Units;

namespace Game.Domain.Weapons;

/// <summary>What is left of a hit, step by step.</summary>
public static class DamageRules
{
    /// <summary>What a hit does to an enemy whom buffs have made an easier target. Some do so only for one kind of weapon, so it matters whose hit it is.</summary>
    public static BigDouble WithVulnerability(this AliveUnitModel unit, BigDouble damage, HeroModel? dealer) =>
        damage * BigDouble.Max(1 + unit.VulnerabilityPercent + (dealer == null ? 0 : unit.GetExtraVulnerabilityPercent(dealer)), 0);

    /// <summary>What the unit's defence lets through.</summary>
    public static BigDouble WithDefence(this AliveUnitModel unit, BigDouble damage) => Reduce(damage, unit.Defence, unit.MaxDefencePercent);

    /// <summary>What the hero's defence lets through.</summary>
    public static BigDouble WithDefence(this HeroModel hero, BigDouble damage) => Reduce(damage, hero.Defence, hero.MaxDefencePercent);

    /// <summary>What an enemy takes who shrugs off a share of everything.</summary>
    public static BigDouble WithDecrease(this AliveUnitModel unit, BigDouble damage) => damage * BigDouble.Max(1 - unit.DecreaseDamagePercent, 0);

    // Defence takes the same off every hit, but never more than a share of it.
    static BigDouble Reduce(BigDouble damage, BigDouble defence, float mostShare) => BigDouble.Max(damage * (1 - mostShare), damage - defence);
}
