using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Stats;

/// <summary>A line of a screen: what one boost gives now, and what it would give after the next step.</summary>
public readonly record struct StatItemBoost(
    string Parameter, string Rarity, BoostType Type, BigDouble CurrentValue, BigDouble PreviewValue, BoostInfo Info, string? StatGuid = null)
{
    /// <summary>A line that does not come from a stat of an item.</summary>
    public StatItemBoost(string parameter, BigDouble value, BoostInfo info, BoostType type)
        : this(parameter, nameof(StatsRarity.Common), type, value, value, info) { }

    public StatItemBoost(string parameter, BoostInfo info, BoostType type) : this(parameter, BigDouble.Zero, info, type) { }

    public bool IsEmpty => string.IsNullOrEmpty(Parameter) && (CurrentValue == BigDouble.Zero || PreviewValue == BigDouble.Zero);

    /// <summary>The lines of a boost set in the order of its class, for the parameters that pass the filter.</summary>
    public static List<StatItemBoost> Build<TParameter>(
        BoostsBaseDef<TParameter>? boostsDef, Func<TParameter, bool> filter,
        FormulaContext<BigDouble> ctx, FormulaContext<BigDouble> previewCtx, BoostInfo info)
        where TParameter : struct, Enum
    {
        var lines = new List<StatItemBoost>();
        foreach (var (boost, parameter) in boostsDef?.GetAllBoostsValid() ?? [])
            if (boost!.Formula is { IsValid: true } formula && filter(parameter))
                lines.Add(new(parameter.ToString(), nameof(StatsRarity.Common), boost.BoostType, formula.Calc(ctx), formula.Calc(previewCtx), info));
        return lines;
    }

    /// <summary>Lines that show the same are equal, even if they come from different stats.</summary>
    public bool Equals(StatItemBoost other) =>
        (Parameter, Rarity, Type, CurrentValue, PreviewValue, Info) ==
        (other.Parameter, other.Rarity, other.Type, other.CurrentValue, other.PreviewValue, other.Info);

    // Values that count as equal may hash differently.
    public override int GetHashCode() => HashCode.Combine(Parameter, Type);
}
