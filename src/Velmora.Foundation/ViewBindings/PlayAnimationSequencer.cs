using Engine.Canvas.Sequences;
using Engine.Reactive;
using Engine.ViewBinding;
using Velmora.UI;

namespace Velmora.ViewBindings;

/// <summary>Plays a sequence at each event that the state raises: playOn="on_shot".</summary>
[ViewAttribute("playOn", nameof(PlayEvent))]
public sealed class PlayAnimationSequencer : BindingBehaviour, IAutoViewListener
{
    /// <summary>When it is played.</summary>
    public ViewEvent PlayEvent { get; set; } = null!;

    /// <summary>What is played: the first sequence of the element, unless another one is named.</summary>
    public AnimationSequence Controller { get; set; } = null!;

    /// <summary>Whether everything goes back to the sequence's beginning when the view gets a state.</summary>
    public bool ResetOnActivate { get; set; } = true;

    /// <inheritdoc/>
    public override void Setup(Lifetime lifetime)
    {
        PlayEvent.AddListener(Play);
        lifetime.Register(() => PlayEvent.RemoveListener(Play));
    }

    /// <summary>Plays the sequence from the beginning.</summary>
    public void Play() => Controller.PlayForward();

    /// <inheritdoc/>
    public void Activate()
    {
        if (ResetOnActivate)
            Controller.PlayBackwards(completeFirst: false);
    }

    /// <inheritdoc/>
    public void Deactivate() { }
}
