using Velmora.Numerics;

namespace Velmora.ExpressionParser;

/// <summary>Nothing in this game uses it. A formula over protected whole numbers, such as saved levels.</summary>
public sealed class FormulaProtectedInt(string? expression = null) : Formula<ProtectedInt>(expression, ExpressionParserProtectedInt.Instance)
{
    /// <summary>The value with the present variables.</summary>
    public ProtectedInt Calc(FormulaContext<ProtectedInt> context) => Evaluate(context);
}
