using Engine.Reactive;

namespace Engine.ViewBinding;

/// <summary>Makes a new variable out of others.</summary>
public abstract class Adapter<TResult, TVariable> : ViewContext where TVariable : ViewVariable<TResult>, new()
{
    /// <summary>An adapter whose result has no value before its set-up.</summary>
    protected Adapter() => Result = new TVariable { Name = GetType().Name, Owner = this };

    /// <summary>The new variable.</summary>
    public TVariable Result { get; }

    /// <inheritdoc/>
    public override int VariablesCount => 1;

    /// <inheritdoc/>
    public override ViewVariable GetVariable(int index) => Result;

    /// <inheritdoc/>
    public override void Setup(Lifetime lifetime) => Result.Source = new Computed<TResult>(lifetime, Adapt);

    /// <summary>Computes the result. It runs again after a variable that it read has changed.</summary>
    public abstract TResult Adapt();
}
