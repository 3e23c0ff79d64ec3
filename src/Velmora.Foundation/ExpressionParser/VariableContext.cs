namespace Velmora.ExpressionParser;

/// <summary>The names that formulas may use, each with a function that gives its present value.</summary>
public abstract class VariableContext<T>
{
    readonly Dictionary<string, Func<T>> variables = [];

    /// <summary>Adds a name. Formulas that were evaluated here before keep what they knew.</summary>
    public void RegisterVariable(string name, Func<T> value)
    {
        if (!variables.TryAdd(name, value))
            throw new InvalidOperationException($"Variable {name} already registered");
    }

    internal Func<T>? Find(string name) => variables.GetValueOrDefault(name) ?? FindUnregistered(name);

    private protected abstract Func<T>? FindUnregistered(string name);
}
