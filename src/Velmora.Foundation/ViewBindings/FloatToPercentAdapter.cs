using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>A part as whole hundredths: {percent(chance)}% turns 0.256 into 26%.</summary>
[ViewFunction("percent")]
public sealed class FloatToPercentAdapter : Adapter<float, ViewVariableFloat>
{
    /// <summary>The part.</summary>
    public ViewVariableFloat Source { get; set; } = null!;

    /// <inheritdoc/>
    public override float Adapt() => MathF.Round(Source.Value * 100);
}
