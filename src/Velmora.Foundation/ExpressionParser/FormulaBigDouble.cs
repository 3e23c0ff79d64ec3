using Velmora.Numerics;

namespace Velmora.ExpressionParser;

/// <summary>A formula over big numbers.</summary>
public sealed class FormulaBigDouble(string? expression = null) : Formula<BigDouble>(expression, ExpressionParserBigDouble.Instance)
{
    /// <summary>The formula "0".</summary>
    public static FormulaBigDouble Zero { get; } = new("0");

    /// <summary>The value with the present variables.</summary>
    public BigDouble Calc(FormulaContext<BigDouble> context) => Evaluate(context);
}
