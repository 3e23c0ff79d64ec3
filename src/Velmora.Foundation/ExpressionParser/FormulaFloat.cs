namespace Velmora.ExpressionParser;

/// <summary>A formula over fractions.</summary>
public sealed class FormulaFloat(string? expression) : Formula<float>(expression, ExpressionParserFloat.Instance)
{
    /// <summary>The value with the present variables.</summary>
    public float Calc(FormulaContext<float> context) => Evaluate(context);
}
