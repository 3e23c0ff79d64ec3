using Engine.Reactive;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Velmora.Boosts;

/// <summary>A boost that acts on a parameter.</summary>
public sealed class BoostData(BigDoubleBoostDef boostDef, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool>? enabled = null)
{
    /// <summary>Its formulas.</summary>
    public BigDoubleBoostDef BoostDef => boostDef;

    /// <summary>The names that its formulas use.</summary>
    public FormulaContext<BigDouble> Ctx => ctx;

    /// <summary>Where it comes from.</summary>
    public BoostInfo Info => info;

    /// <summary>While this is false, the boost does not count.</summary>
    public Computed<bool>? Enabled => enabled;
}
