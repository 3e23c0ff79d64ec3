namespace Velmora.ExpressionParser;

/// <summary>A formula that cannot be understood; the message quotes it.</summary>
public sealed class FormulaException(string message) : Exception(message)
{
    /// Puts file and line before a message about a formula that comes from a table.
    internal static string Locate(string message, string? place) => place == null ? message : $"{place}: {message}";
}
