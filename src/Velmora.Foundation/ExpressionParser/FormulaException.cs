namespace Velmora.ExpressionParser;

/// <summary>A formula that cannot be understood; the message quotes it.</summary>
public sealed class FormulaException(string message) : Exception(message);
