using System.Numerics;
using Engine.Canvas;

namespace Game.UI.CustomBindings;

/// <summary>Moves an element away from its place, the further the greater a number is: moveBy="{charge}" moveBy.positionDelta="0 -60".</summary>
[ViewAttribute("moveBy")]
public sealed class RectTransformPositionDeltaApplicator : ComponentApplicator<Element, ViewVariableFloat>
{
    /// <summary>The way to the right and down that belongs to the number 1.</summary>
    public Vector2 PositionDelta { get; set; }

    public override void Apply(Element target, ViewVariableFloat source) => target.Shift = source.Value * PositionDelta * new Vector2(1, -1);
}
