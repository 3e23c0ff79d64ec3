namespace Velmora.ExpressionParser;

/// <summary>Values by level as fractions.</summary>
public sealed class FormulaFloatList(params IReadOnlyList<string> expressions)
    : FormulaBaseList<float>(expressions, ExpressionParserFloat.Instance);
