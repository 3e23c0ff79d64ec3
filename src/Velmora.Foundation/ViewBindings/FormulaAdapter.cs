using Engine.Reactive;
using Engine.ViewBinding;
using Velmora.ExpressionParser;

namespace Velmora.ViewBindings;

/// <summary>Computes a formula over the variables of the view. True counts as 1, false as 0.</summary>
public abstract class FormulaAdapter<T, TVariable> : Adapter<T, TVariable> where TVariable : ViewVariable<T>, new()
{
    readonly FormulaContext<T> context;
    Formula<T> formula = null!;

    private protected FormulaAdapter() => context = new FormulaContext<T>(Lifetime.Eternal, resolver: Find);

    /// <summary>The formula.</summary>
    public string Expression
    {
        get => formula.Expression!;
        set => formula = Parse(value);
    }

    /// <summary>Where the variables are looked up, the first place first.</summary>
    public ViewContext[] ExtraContexts { get; set; } = [];

    /// <inheritdoc/>
    public sealed override T Adapt() => context.GetCompiled(formula)();

    private protected abstract Formula<T> Parse(string expression);

    // How a variable is read as a number of the formula, or nothing when that can't be.
    private protected abstract Func<T>? Read(ViewVariable variable);

    Func<T>? Find(string name)
    {
        foreach (var offering in ExtraContexts)
            if (offering.FindVariable<ViewVariable>(name) is { } variable)
                return Read(variable);
        return null;
    }
}
