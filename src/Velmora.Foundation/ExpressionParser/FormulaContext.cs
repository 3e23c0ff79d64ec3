using Engine.Reactive;

namespace Velmora.ExpressionParser;

/// <summary>The names that the formulas of one model may use: its own variables, then those of its parent.</summary>
public sealed class FormulaContext<T> : VariableContext<T>
{
    readonly Lifetime lifetime;
    readonly VariableContext<T>? parent;
    readonly Func<string, Func<T>?>? resolver;
    Dictionary<Formula<T>, Func<T>>? compiled;

    /// <summary>A context with an optional parent and an optional answer to names that are not registered.</summary>
    public FormulaContext(Lifetime lifetime, VariableContext<T>? parent = null, Func<string, Func<T>?>? resolver = null)
    {
        this.lifetime = lifetime;
        this.parent = parent;
        this.resolver = resolver;
    }

    /// <summary>Names are looked up once for each formula; evaluating it again only calls their functions.</summary>
    internal Func<T> GetCompiled(Formula<T> formula)
    {
        if (compiled == null)
        {
            compiled = [];
            lifetime.Register(compiled.Clear);
        }
        if (!compiled.TryGetValue(formula, out var evaluate))
            compiled.Add(formula, evaluate = formula.Compile(this));
        return evaluate;
    }

    internal override Func<T>? FindLater(string name, string? place) => parent?.FindLater(name, place);

    private protected override Func<T>? FindUnregistered(string name) => resolver?.Invoke(name) ?? parent?.Find(name);
}
