using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Fills a bar from one variable to another: <![CDATA[<fill target="progress" from="{before}" to="{after}" seconds="0.5"/>]]></summary>
[ViewTag("fill")]
public sealed class FillImageVariableAnimationStep : TimedStep
{
    float previousFillAmount;

    /// <summary>The bar: the element of the sequence, unless another one is named.</summary>
    public Bar Target { get; set; } = null!;

    /// <summary>How full it is at first.</summary>
    public ViewVariableFloat From { get; set; } = null!;

    /// <summary>How full it is at last.</summary>
    public ViewVariableFloat To { get; set; } = null!;

    /// <inheritdoc/>
    protected override void OnPrepare() => previousFillAmount = Target.Value;

    /// <inheritdoc/>
    protected override void OnReset() => Target.Value = previousFillAmount;

    /// <inheritdoc/>
    protected override void Show(float part) => Target.Value = new FromTo(From.Value, To.Value).At(part);
}
