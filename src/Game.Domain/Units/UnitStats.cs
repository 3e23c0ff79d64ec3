using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Units;

/// What the tables and all boosts make of the numbers of an enemy.
sealed class UnitStats
{
    readonly BoostCollection<UnitParameter> boosts;
    readonly TaggedBoostCollection<UnitParameter> taggedBoosts;

    public UnitStats(Lifetime lifetime, UnitDef def)
    {
        boosts = new(lifetime, AliveUnitModel.GetBoostOutputType);
        taggedBoosts = new(boosts, BoostInfos.GetMatchTargets);
        boosts.RegisterAdditiveValue(lifetime, UnitParameter.UnitDamage, def.baseDamage, BoostInfos.Initial);
        boosts.RegisterAdditiveValue(lifetime, UnitParameter.UnitMaxHealth, def.baseMaxHealth, BoostInfos.Initial);
        boosts.RegisterAdditiveValue(lifetime, UnitParameter.UnitDefence, def.baseDefence, BoostInfos.Initial);
        if (def.baseDecreaseDamagePercent != BigDouble.Zero)
            Register(lifetime, UnitParameter.UnitDecreaseDamagePercent, BoostType.AdditivePercent, () => def.baseDecreaseDamagePercent, BoostInfos.Initial);

        if (def.taggedUpgrades.Count == 0)
            return;
        var ctx = new FormulaContext<BigDouble>(lifetime);
        foreach (var (tag, table) in def.taggedUpgrades)
            Register(lifetime, table, ctx, BoostInfos.Unit(tag));
    }

    public BigDouble Get(UnitParameter parameter) => boosts.GetValue(parameter);

    /// The value against whoever carries a tag.
    public BigDouble Get(UnitParameter parameter, BoostTag tag) => taggedBoosts.Get(parameter, tag);

    public void Register(Lifetime lifetime, UnitParameter parameter, BoostType type, Func<BigDouble> value, BoostInfo info) =>
        boosts.RegisterBoost(lifetime, parameter, type, value, info);

    public void Register(
        Lifetime lifetime, BoostsBaseDef<UnitParameter> table, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool>? enabled = null) =>
        table.ApplyTo(boosts, lifetime, ctx, info, enabled);
}
