using Engine.Reactive;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Velmora.Boosts;

/// <summary>What the boosts of a parameter make together, or those of them that a filter lets through.</summary>
public sealed class BoostValue : Computed<BigDouble>
{
    const float Percent = 0.01f;

    readonly Boost boost;
    readonly Predicate<BoostInfo>? filter;

    internal BoostValue(Boost boost, Predicate<BoostInfo>? filter = null) : base(boost.Lifetime)
    {
        this.boost = boost;
        this.filter = filter;
    }

    /// <summary>Whether details also list what adds nothing.</summary>
    public static Func<bool>? ShowNothingBoostsInDetails { get; set; }

    /// <summary>What the value is made of, by kind.</summary>
    public BoostSummary Summary => Summarize();

    /// <summary>What the value is made of, by source.</summary>
    public BoostDetails Details => new(EnumerateDetails);

    /// <summary>Whether any boost acts on the parameter, be it switched off for now.</summary>
    public bool HasAnyBoost
    {
        get
        {
            for (var layer = boost; layer != null; layer = layer.Shared)
                foreach (var data in layer.List)
                    if (Accepts(data))
                        return true;
            return false;
        }
    }

    /// <inheritdoc/>
    protected override BigDouble Compute()
    {
        var (additive, multiplicative, additivePercent, multiplicativePercent) = Summary;
        return boost.OutputType switch
        {
            BoostOutputType.Value => additive * multiplicative * additivePercent * multiplicativePercent,
            BoostOutputType.Percent => (1 + additive) * multiplicative * additivePercent * multiplicativePercent - 1,
            _ => throw new InvalidOperationException("Unknown boost output type"),
        };
    }

    BoostSummary Summarize()
    {
        var (additive, multiplicative, additivePercent, multiplicativePercent) = (BigDouble.Zero, (BigDouble)1, (BigDouble)1, (BigDouble)1);
        for (var layer = boost; layer != null; layer = layer.Shared)
            foreach (var data in layer.List)
            {
                if (!Counts(data))
                    continue;
                var def = data.BoostDef;
                if (def.additive is { IsValid: true } add)
                    additive += add.Calc(data.Ctx);
                if (def.multiplicative is { IsValid: true } multiply)
                    multiplicative *= multiply.Calc(data.Ctx);
                if (def.additivePercent is { IsValid: true } addPercent)
                    additivePercent += addPercent.Calc(data.Ctx) * Percent;
                if (def.multiplicativePercent is { IsValid: true } multiplyPercent)
                    multiplicativePercent *= 1 + multiplyPercent.Calc(data.Ctx) * Percent;
            }
        return new BoostSummary(additive, multiplicative, additivePercent, multiplicativePercent);
    }

    IEnumerable<BoostDetails.Item> EnumerateDetails()
    {
        for (var layer = boost; layer != null; layer = layer.Shared)
            foreach (var data in layer.List)
            {
                if (!Counts(data))
                    continue;
                var def = data.BoostDef;
                if (IsWorthShowing(def.additive, data, nothing: 0, out var value))
                    yield return new BoostDetails.Item(BoostType.Additive, value, data.Info);
                if (IsWorthShowing(def.multiplicative, data, nothing: 1, out value))
                    yield return new BoostDetails.Item(BoostType.Multiplicative, value, data.Info);
                if (IsWorthShowing(def.multiplicativePercent, data, nothing: 0, out value))
                    yield return new BoostDetails.Item(BoostType.MultiplicativePercent, value * Percent, data.Info);
                if (IsWorthShowing(def.additivePercent, data, nothing: 0, out value))
                    yield return new BoostDetails.Item(BoostType.AdditivePercent, value * Percent, data.Info);
            }
    }

    static bool IsWorthShowing(FormulaBigDouble? formula, BoostData data, BigDouble nothing, out BigDouble value)
    {
        value = nothing;
        if (formula is not { IsValid: true })
            return false;
        value = formula.Calc(data.Ctx);
        return value != nothing || ShowNothingBoostsInDetails?.Invoke() == true;
    }

    bool Accepts(BoostData data) => filter == null || filter(data.Info);

    bool Counts(BoostData data) => Accepts(data) && data.Enabled is null or { Value: true };
}
