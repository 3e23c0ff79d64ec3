using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.ViewBinding;
using Velmora.UI.AnimationSequencer;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. Turns an element as far as a named target is turned when the movement begins:
/// <![CDATA[<turnTo namedTarget="slot" seconds="0.4"/>]]></summary>
[ViewTag("turnTo")]
public sealed class RotateToNamedTransformTweenAction : ElementStep
{
    FromTo turn;

    /// <summary>The name of the target. Without one the element becomes upright in its parent.</summary>
    public string NamedTarget { get; set; } = "";

    /// <inheritdoc/>
    protected override void OnPrepare() => turn = new FromTo(Changed.Rotation, Changed.Rotation);

    /// <inheritdoc/>
    protected override void OnStart() => turn = turn with { To = NamedTarget.Length == 0 ? 0 : FindTarget() };

    /// <inheritdoc/>
    protected override void Show(float part) => Changed.Rotation = turn.At(part);

    float FindTarget() => Changed.GetInParents<AnimationSequencerNamedTargets>()?.GetTarget(NamedTarget) is { } target
        ? OnCanvas(target) - OnCanvas(Changed.Parent)
        : turn.From;

    static float OnCanvas(Element? element) => element == null ? 0 : element.Rotation + OnCanvas(element.Parent);
}
