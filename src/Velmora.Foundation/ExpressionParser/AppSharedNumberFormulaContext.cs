using Velmora.Numerics;

namespace Velmora.ExpressionParser;

/// <summary>The big numbers that every formula may use, and all shared whole numbers.</summary>
public sealed class AppSharedNumberFormulaContext(AppSharedFormulaContext integers) : AppSharedContext<BigDouble>
{
    private protected override Func<BigDouble>? FindUnregistered(string name) =>
        base.FindUnregistered(name) ?? (integers.Find(name) is { } integer ? () => integer() : null);
}
