using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>One of two numbers: {to_float(selected, 1, 0.4)}.</summary>
[ViewFunction("to_float")]
public sealed class BoolToFloatAdapter : Adapter<float, ViewVariableFloat>
{
    /// <summary>What decides.</summary>
    public ViewVariableBool Source { get; set; } = null!;

    /// <summary>The number when it is true.</summary>
    public float TrueFloat { get; set; } = 1;

    /// <summary>The number when it is false.</summary>
    public float FalseFloat { get; set; }

    /// <inheritdoc/>
    public override float Adapt() => Source.Value ? TrueFloat : FalseFloat;
}
