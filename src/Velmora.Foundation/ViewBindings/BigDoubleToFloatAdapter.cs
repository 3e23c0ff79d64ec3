using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>A big number as a plain one, infinite when it is too large: {to_float(power)}.</summary>
[ViewFunction("to_float")]
public sealed class BigDoubleToFloatAdapter : Adapter<float, ViewVariableFloat>
{
    /// <summary>The number.</summary>
    public ViewVariableBigDouble Source { get; set; } = null!;

    /// <inheritdoc/>
    public override float Adapt() => Source.Value.ToFloatUnsafe();
}
