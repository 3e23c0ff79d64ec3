using System.Numerics;
using Engine.Canvas;

namespace Game.UI.CustomBindings;

/// <summary>Nothing in this game uses it. Makes an element larger than the file says, the more so the greater a number is:
/// sizeBy="{charge}" sizeBy.scaleDelta="120 0".</summary>
[ViewAttribute("sizeBy")]
public sealed class RectTransformScaleDeltaApplicator : ComponentApplicator<Element, ViewVariableFloat>
{
    (Extent Width, Extent Height) initialScale;

    /// <summary>The width and height that belong to the number 1.</summary>
    public Vector2 ScaleDelta { get; set; }

    public override void Apply(Element target, ViewVariableFloat source)
    {
        var more = source.Value * ScaleDelta;
        target.Width = initialScale.Width with { Units = initialScale.Width.Units + more.X };
        target.Height = initialScale.Height with { Units = initialScale.Height.Units + more.Y };
    }

    protected override void OnAdded() => initialScale = (Target.Width, Target.Height);
}
