namespace Velmora.ExpressionParser;

/// <summary>Names that every formula of the game may use. The first answer to a name stays, so formulas are evaluated only once everything is installed.</summary>
public abstract class AppSharedContext<T> : VariableContext<T>
{
    readonly List<Func<string, Func<T>?>> resolvers = [];
    readonly Dictionary<string, Func<T>> answers = [];

    /// <summary>Adds someone who may know names that are not registered. Whoever came first is asked first.</summary>
    public void RegisterGlobalVariableResolver(Func<string, Func<T>?> resolver) => resolvers.Add(resolver);

    private protected abstract Func<T> AnswerUnknown(string name);

    private protected sealed override Func<T> FindUnregistered(string name)
    {
        if (!answers.TryGetValue(name, out var answer))
            answers.Add(name, answer = Ask(name) ?? AnswerUnknown(name));
        return answer;
    }

    Func<T>? Ask(string name)
    {
        foreach (var resolver in resolvers)
            if (resolver(name) is { } answer)
                return answer;
        return null;
    }
}
