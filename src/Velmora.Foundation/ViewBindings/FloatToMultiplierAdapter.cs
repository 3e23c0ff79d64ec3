using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. A bonus as the factor that it makes, rounded: {multiplier(bonus)} turns 0.25 into 1.25.</summary>
[ViewFunction("multiplier")]
public sealed class FloatToMultiplierAdapter : Adapter<float, ViewVariableFloat>
{
    /// <summary>The bonus.</summary>
    public ViewVariableFloat Source { get; set; } = null!;

    /// <summary>The number of steps between 1 and 2.</summary>
    public int Precision { get; set; } = 100;

    /// <inheritdoc/>
    public override float Adapt() => MathF.Round((Source.Value + 1) * Precision) / Precision;
}
