namespace Velmora.ExpressionParser;

/// <summary>A formula over whole numbers.</summary>
public sealed class FormulaInt(string? expression) : Formula<int>(expression, ExpressionParserInt.Instance)
{
    /// <summary>The value with the present variables.</summary>
    public int Calc(FormulaContext<int> context) => Evaluate(context);
}
