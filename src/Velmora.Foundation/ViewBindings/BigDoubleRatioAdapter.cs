using Engine.Hosting;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>A part of a whole as a number: {ratio(hp, max_hp)}.</summary>
[ViewFunction("ratio")]
public sealed class BigDoubleRatioAdapter : Adapter<float, ViewVariableFloat>
{
    const float LeastDenominator = 0.0001f;

    /// <summary>The part.</summary>
    public ViewVariableBigDouble Numerator { get; set; } = null!;

    /// <summary>The whole. If it is 0, so is the result.</summary>
    public ViewVariableBigDouble Denominator { get; set; } = null!;

    /// <inheritdoc/>
    public override float Adapt()
    {
        var (numerator, denominator) = (Numerator.Value, Denominator.Value);
        if (denominator < LeastDenominator)
            return 0;
        var ratio = (numerator / denominator).ToFloatUnsafe();
        if (float.IsFinite(ratio))
            return ratio;
        Log.Error($"[BigDoubleRatioAdapter] Failed to divide '{numerator}' / '{ratio}'");
        return 0;
    }
}
