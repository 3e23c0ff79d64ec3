using Engine.Canvas.Sequences;
using Engine.Reactive;

namespace Game.UI.Views.Overlays;

/// <summary>Plays the element's sequence once for each state, and raises an event at its end: once="finish". It does so too when the view is hidden before that.</summary>
[ViewAttribute("once", nameof(Finished))]
public sealed class OneShotBinder : BindingBehaviour, IAutoViewListener
{
    Action raise = null!;

    public AnimationSequence Sequence { get; set; } = null!;

    public ViewEvent Finished { get; set; } = null!;

    public override void Setup(Lifetime lifetime) => raise = Finished.Invoke;

    public void Activate()
    {
        // A preview would be gone before anybody could look at it.
        if (Finished.Owner is AutoView { HasState: true })
            Sequence.Play(raise);
    }

    public void Deactivate() => Sequence.ClearPlayingSequence();
}
