using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Units;

/// <summary>What the tables and all boosts make of the numbers of an enemy.</summary>
sealed class UnitStats
{
    readonly BoostCollection<UnitParameter> boosts;
    readonly TaggedBoostCollection<UnitParameter> taggedBoosts;

    public UnitStats(Lifetime lifetime, UnitDef def)
    {
        boosts = new(lifetime, AliveUnitModel.GetBoostOutputType, def.commonBoosts ??= CreateCommonBoosts(def));
        taggedBoosts = new(boosts, BoostInfos.GetMatchTargets);
        if (def.baseDecreaseDamagePercent != BigDouble.Zero)
            RegisterDecrease(lifetime, def.baseDecreaseDamagePercent);
    }

    public BigDouble Get(UnitParameter parameter) => boosts.GetValue(parameter);

    /// <summary>The value against whoever carries a tag.</summary>
    public BigDouble Get(UnitParameter parameter, BoostTag tag) => taggedBoosts.Get(parameter, tag);

    public void Register(Lifetime lifetime, UnitParameter parameter, BoostType type, Func<BigDouble> value, BoostInfo info) =>
        boosts.RegisterBoost(lifetime, parameter, type, value, info);

    public void Register(
        Lifetime lifetime, BoostsBaseDef<UnitParameter> table, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool>? enabled = null) =>
        table.ApplyTo(boosts, lifetime, ctx, info, enabled);

    // The numbers that the tables give a kind, computed once for all enemies of the kind.
    static BoostCollection<UnitParameter> CreateCommonBoosts(UnitDef def)
    {
        var common = new BoostCollection<UnitParameter>(Lifetime.Eternal, AliveUnitModel.GetBoostOutputType);
        Register(UnitParameter.UnitDamage, () => def.baseDamage);
        Register(UnitParameter.UnitMaxHealth, () => def.baseMaxHealth);
        Register(UnitParameter.UnitDefence, () => def.baseDefence);

        var ctx = new FormulaContext<BigDouble>(Lifetime.Eternal);
        foreach (var (tag, table) in def.taggedUpgrades)
            table.ApplyTo(common, Lifetime.Eternal, ctx, BoostInfos.Unit(tag));
        return common;

        void Register(UnitParameter parameter, Func<BigDouble> value) =>
            common.RegisterBoost(Lifetime.Eternal, parameter, BoostType.Additive, value, BoostInfos.Initial);
    }

    // A method of its own, because the constructor would otherwise allocate the closure for every enemy. Few kinds need it.
    void RegisterDecrease(Lifetime lifetime, BigDouble percent) =>
        Register(lifetime, UnitParameter.UnitDecreaseDamagePercent, BoostType.AdditivePercent, () => percent, BoostInfos.Initial);
}
