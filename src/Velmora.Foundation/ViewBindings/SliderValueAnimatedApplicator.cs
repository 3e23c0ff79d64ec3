using Engine.Canvas;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Fills a bar as far as a variable goes: slide="{progress}" slide.delay="0".</summary>
[ViewAttribute("slide")]
public sealed class SliderValueAnimatedApplicator : AnimatedValueApplicator<Bar>
{
    /// <inheritdoc/>
    protected override float Read(Bar target) => target.Value;

    /// <inheritdoc/>
    protected override void Write(Bar target, float value) => target.Value = value;
}
