using Velmora.Numerics;

namespace Velmora.ExpressionParser;

/// <summary>Nothing in this game uses it. A condition over big numbers.</summary>
public sealed class FormulaNumberPredicate(string? expression = null) : Formula<BigDouble>(expression, ExpressionParserBigDouble.Instance)
{
    /// <summary>Whether the condition holds now.</summary>
    public bool Calc(FormulaContext<BigDouble> context) => Evaluate(context) != BigDouble.Zero;
}
