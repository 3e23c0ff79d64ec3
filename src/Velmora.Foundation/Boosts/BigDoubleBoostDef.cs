using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Velmora.Boosts;

/// <summary>A boost as tables write it: {add: "5 * n", percent: "10"}. Each formula that is given counts.</summary>
[DDEObject]
public sealed class BigDoubleBoostDef
{
    /// <summary>Adds to the base.</summary>
    [DDE("add", null)] public FormulaBigDouble? additive;

    /// <summary>Multiplies the base.</summary>
    [DDE("mul", null)] public FormulaBigDouble? multiplicative;

    /// <summary>Percent that raise the value by themselves.</summary>
    [DDE("percent", null)] public FormulaBigDouble? multiplicativePercent;

    /// <summary>Percent that are summed up with others of their kind.</summary>
    [DDE("add_percent", null)] public FormulaBigDouble? additivePercent;

    /// <summary>A boost that adds nothing.</summary>
    public static BigDoubleBoostDef Empty { get; } = new() { additive = FormulaBigDouble.Zero };

    /// <summary>Whether there is any formula.</summary>
    public bool IsValid => Formula != null;

    /// <summary>The formula that stands for the boost where only one can be shown.</summary>
    public FormulaBigDouble? Formula => additive ?? multiplicative ?? multiplicativePercent ?? additivePercent;

    /// <summary>Whether <see cref="Formula"/> gives percent.</summary>
    public bool IsPercentBoost => Formula == multiplicativePercent || Formula == additivePercent;

    /// <summary>What kind of formula <see cref="Formula"/> is.</summary>
    public BoostType BoostType =>
        Formula == multiplicative ? BoostType.Multiplicative
        : Formula == multiplicativePercent ? BoostType.MultiplicativePercent
        : Formula == additivePercent ? BoostType.AdditivePercent
        : BoostType.Additive;
}
