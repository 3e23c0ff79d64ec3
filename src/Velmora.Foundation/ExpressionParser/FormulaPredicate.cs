namespace Velmora.ExpressionParser;

/// <summary>A condition over whole numbers.</summary>
public sealed class FormulaPredicate(string? expression = null) : Formula<int>(expression, ExpressionParserInt.Instance)
{
    /// <summary>Whether the condition holds now.</summary>
    public bool Calc(FormulaContext<int> context) => Evaluate(context) != 0;
}
