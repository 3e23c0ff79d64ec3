using Velmora.Numerics;

namespace Velmora.ExpressionParser;

/// <summary>Values by level as big numbers.</summary>
public sealed class FormulaBigDoubleList(params IReadOnlyList<string> expressions)
    : FormulaBaseList<BigDouble>(expressions, ExpressionParserBigDouble.Instance);
