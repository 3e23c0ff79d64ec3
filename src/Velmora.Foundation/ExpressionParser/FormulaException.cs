namespace Velmora.ExpressionParser;

/// <summary>A formula that cannot be understood; the message quotes it.</summary>
public sealed class FormulaException(string message) : Exception(message)
{
    /// <summary>Puts file and line before a message about a formula that comes from a table.</summary>
    internal static string Locate(string message, string? place) => place == null ? message : $"{place}: {message}";
}
