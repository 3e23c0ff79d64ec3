using Engine.Canvas;
using Engine.Drawing;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. Gives an element one of two colours. View files write tint="{ready ? #FFFFFF : #808080}" instead.</summary>
public sealed class BoolToImageColorApplicator : ComponentApplicator<Element, ViewVariableBool>
{
    /// <summary>The colour when the variable is true.</summary>
    public Colour TrueColour { get; set; } = Colour.White;

    /// <summary>The colour when it is false.</summary>
    public Colour FalseColour { get; set; } = Colour.White;

    /// <inheritdoc/>
    public override void Apply(Element target, ViewVariableBool source) => target.Tint = source.Value ? TrueColour : FalseColour;
}
