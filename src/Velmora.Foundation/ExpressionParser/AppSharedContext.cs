using Engine.Hosting;
using Engine.Reactive;

namespace Velmora.ExpressionParser;

/// <summary>Names that every formula of the game may use. An unknown name counts as 0 and is logged whenever it is read, until it becomes known.</summary>
public abstract class AppSharedContext<T> : VariableContext<T> where T : struct
{
    readonly List<Func<string, Func<T>?>> resolvers = [];
    readonly Signal learned = new();

    /// <summary>Adds a function that may know names that are not registered. The one that was added first is asked first.</summary>
    public void RegisterGlobalVariableResolver(Func<string, Func<T>?> resolver)
    {
        resolvers.Add(resolver);
        OnNamesAdded();
    }

    /// <summary>Whatever looks for an unknown name looks again when new ones come.</summary>
    internal override Func<T>? Find(string name)
    {
        var found = base.Find(name);
        if (found == null)
            learned.Track();
        return found;
    }

    internal sealed override Func<T> FindLater(string name, string? place)
    {
        Func<T>? found = null;
        return () =>
        {
            if ((found ??= Find(name)) is { } read)
                return read();
            Log.Error(FormulaException.Locate($"[AppSharedFormulaContext] Variable '{name}' not exists", place));
            return default;
        };
    }

    private protected sealed override void OnNamesAdded() => learned.Invalidate();

    private protected override Func<T>? FindUnregistered(string name)
    {
        foreach (var resolver in resolvers)
            if (resolver(name) is { } answer)
                return answer;
        return null;
    }
}
