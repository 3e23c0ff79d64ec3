namespace Velmora.ExpressionParser;

/// <summary>A formula over whole numbers.</summary>
public sealed class FormulaInt(string? expression = null) : Formula<int>(expression, ExpressionParserInt.Instance)
{
    /// <summary>The formula "0".</summary>
    public static FormulaInt Zero { get; } = new("0");

    /// <summary>The value with the present variables.</summary>
    public int Calc(FormulaContext<int> context) => Evaluate(context);
}
