namespace Velmora.ExpressionParser;

/// <summary>The names that formulas may use, each with a function that gives its present value.</summary>
public abstract class VariableContext<T>
{
    Dictionary<string, Func<T>>? variables;

    /// <summary>Adds a name. Formulas that have found it elsewhere before keep what they found.</summary>
    public void RegisterVariable(string name, Func<T> value)
    {
        if (!(variables ??= []).TryAdd(name, value))
            throw new InvalidOperationException($"Variable {name} already registered");
        OnNamesAdded();
    }

    internal virtual Func<T>? Find(string name) => variables?.GetValueOrDefault(name) ?? FindUnregistered(name);

    /// <summary>What a formula reads for a name that is not known yet; nothing where names can't come later.</summary>
    internal abstract Func<T>? FindLater(string name, string? place);

    private protected virtual void OnNamesAdded() { }

    private protected abstract Func<T>? FindUnregistered(string name);
}
