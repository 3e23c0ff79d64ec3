using Engine.Hosting;

namespace Velmora.ExpressionParser;

/// <summary>The whole numbers that every formula may use. A name that nobody knows counts as 0 and is logged whenever it is read.</summary>
public sealed class AppSharedFormulaContext : AppSharedContext<int>
{
    private protected override Func<int> AnswerUnknown(string name) => () =>
    {
        Log.Error($"[AppSharedFormulaContext] Variable '{name}' not exists");
        return 0;
    };
}
