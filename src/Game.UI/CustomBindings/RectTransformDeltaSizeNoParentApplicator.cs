using System.Numerics;
using Engine.Canvas;

namespace Game.UI.CustomBindings;

/// <summary>Nothing in this game uses it. Makes an element a number of times as large as it is at least:
/// sizeTimes="{range}" sizeTimes.minDeltaSize="80 20" sizeTimes.scaleWidth="true".</summary>
[ViewAttribute("sizeTimes")]
public sealed class RectTransformDeltaSizeNoParentApplicator : ComponentApplicator<Element, ViewVariableFloat>
{
    public bool ScaleWidth { get; set; }

    public bool ScaleHeight { get; set; }

    public Vector2 MinDeltaSize { get; set; }

    public override void Apply(Element target, ViewVariableFloat source)
    {
        var size = Vector2.Max(MinDeltaSize, source.Value * MinDeltaSize);
        if (ScaleWidth)
            target.Width = size.X;
        if (ScaleHeight)
            target.Height = size.Y;
    }
}
