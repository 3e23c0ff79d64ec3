using Engine.Canvas.Pictures;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. Uncovers a picture round with the clock, as far as a variable goes: uncover="{cooldown}" uncover.delay="0".</summary>
[ViewAttribute("uncover")]
public sealed class ImageFillAmountAnimatedApplicator : AnimatedValueApplicator<Picture>
{
    /// <inheritdoc/>
    protected override float Read(Picture target) => target.To;

    /// <inheritdoc/>
    protected override void Write(Picture target, float value) => target.To = value;
}
