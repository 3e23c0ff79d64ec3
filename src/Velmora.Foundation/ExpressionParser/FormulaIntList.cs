namespace Velmora.ExpressionParser;

/// <summary>Values by level as whole numbers.</summary>
public sealed class FormulaIntList(params IReadOnlyList<string> expressions)
    : FormulaBaseList<int>(expressions, ExpressionParserInt.Instance);
