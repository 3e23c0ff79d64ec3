using Engine.ViewBinding;
using Velmora.Numerics;

namespace Velmora.ViewBindings;

/// <summary>A named big number. Players read it with a suffix, as in "1.50K".</summary>
public sealed class ViewVariableBigDouble : ViewVariable<BigDouble>
{
    /// <inheritdoc/>
    public override string TypeDisplayName => "Big Double";

    /// <inheritdoc/>
    public override bool IsNumber => true;

    /// <inheritdoc/>
    public override double AsNumber => Value.ToDoubleUnsafe();

    /// <inheritdoc/>
    public override void AppendValueTo(TextBuilder text) => BigString.AppendTo(text, Value);
}
