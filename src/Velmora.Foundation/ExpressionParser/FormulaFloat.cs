namespace Velmora.ExpressionParser;

/// <summary>A formula over fractions.</summary>
public sealed class FormulaFloat(string? expression = null) : Formula<float>(expression, ExpressionParserFloat.Instance)
{
    /// <summary>The formula "0".</summary>
    public static FormulaFloat Zero { get; } = new("0");

    /// <summary>The value with the present variables.</summary>
    public float Calc(FormulaContext<float> context) => Evaluate(context);
}
