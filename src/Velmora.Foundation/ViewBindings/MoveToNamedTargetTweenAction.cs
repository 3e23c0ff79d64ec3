using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.ViewBinding;
using Velmora.UI.AnimationSequencer;

namespace Velmora.ViewBindings;

/// <summary>Moves an element onto the middle of a named target, wherever that is when the movement begins: <![CDATA[<moveTo namedTarget="slot" seconds="0.4"/>]]></summary>
[ViewTag("moveTo")]
public sealed class MoveToNamedTargetTweenAction : ElementStep
{
    Vector2 from;
    Vector2 to;

    /// <summary>The name of the target. Without one the element goes home, to its own place in its parent.</summary>
    public string NamedTarget { get; set; } = "";

    /// <inheritdoc/>
    protected override void OnPrepare() => from = to = Changed.Shift;

    /// <inheritdoc/>
    protected override void OnStart() => to = NamedTarget.Length == 0 ? Vector2.Zero : FindTarget();

    /// <inheritdoc/>
    protected override void Show(float part) => Changed.Shift = Vector2.Lerp(from, to, part);

    Vector2 FindTarget()
    {
        if (Changed.GetInParents<AnimationSequencerNamedTargets>()?.GetTarget(NamedTarget) is not { } target)
            return from;
        var here = Changed.Shift;
        Changed.CanvasPosition += CentreOf(target) - CentreOf(Changed);
        var there = Changed.Shift;
        Changed.Shift = here;
        return there;
    }

    static Vector2 CentreOf(Element element) => Vector2.Transform(element.Frame.Size / 2, element.ToCanvas);
}
