using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>A whole number as one with fractions: {to_float(lvl)}. Where such a number is wanted, the whole one alone does as well.</summary>
[ViewFunction("to_float")]
public sealed class IntToFloatAdapter : Adapter<float, ViewVariableFloat>
{
    /// <summary>The number.</summary>
    public ViewVariableInt Source { get; set; } = null!;

    /// <inheritdoc/>
    public override float Adapt() => Source.Value;
}
