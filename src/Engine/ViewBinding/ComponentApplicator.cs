namespace Engine.ViewBinding;

/// <summary>Brings one variable to one element or behaviour.</summary>
public abstract class ComponentApplicator<TTarget, TVariable> : Applicator where TTarget : class where TVariable : ViewVariable
{
    /// <summary>What is changed.</summary>
    public TTarget Target { get; set; } = null!;

    /// <summary>What it follows.</summary>
    public TVariable Source { get; set; } = null!;

    /// <inheritdoc/>
    public override void Apply() => Apply(Target, Source);

    /// <summary>Brings the variable's value to the target.</summary>
    public abstract void Apply(TTarget target, TVariable source);
}
