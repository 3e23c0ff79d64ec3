using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. Lets the colour of an element run through a range with a value:
/// tintRange="{hp}" tintRange.colorValuePairs="0 #E62C4A, 1 #3FC32F".</summary>
[ViewAttribute("tintRange")]
public sealed class ImageColorRangeApplicator : ComponentApplicator<Element, ViewVariableFloat>
{
    /// <summary>The colours with their values, the smallest value first. Outside of the range the colour stays as it is.</summary>
    public ColorValuePair[] ColorValuePairs { get; set; } = [];

    /// <inheritdoc/>
    public override void Apply(Element target, ViewVariableFloat source)
    {
        var value = source.Value;
        for (var i = 1; i < ColorValuePairs.Length; i++)
        {
            var (low, high) = (ColorValuePairs[i - 1], ColorValuePairs[i]);
            if (value < low.RangeValue || value > high.RangeValue)
                continue;
            target.Tint = new ColourFromTo(low.Colour, high.Colour).At((value - low.RangeValue) / (high.RangeValue - low.RangeValue));
            return;
        }
    }

    /// <inheritdoc/>
    protected override void OnAdded()
    {
        if (ColorValuePairs is [.., var last])
            Target.Tint = last.Colour;
    }
}
