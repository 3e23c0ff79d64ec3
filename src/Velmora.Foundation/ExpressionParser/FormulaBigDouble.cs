using Velmora.Numerics;

namespace Velmora.ExpressionParser;

/// <summary>A formula over big numbers.</summary>
public sealed class FormulaBigDouble : Formula<BigDouble>
{
    /// <summary>Reads a formula.</summary>
    public FormulaBigDouble(string? expression = null) : base(expression, ExpressionParserBigDouble.Instance) { }

    /// <summary>A number, for where a formula is expected. It needs no names.</summary>
    public FormulaBigDouble(BigDouble number) : base(number) { }

    /// <summary>The formula "0".</summary>
    public static FormulaBigDouble Zero { get; } = new("0");

    /// <summary>The value with the present variables.</summary>
    public BigDouble Calc(FormulaContext<BigDouble> context) => Evaluate(context);
}
