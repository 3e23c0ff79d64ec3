using Engine.Canvas.Sequences;
using Engine.Reactive;
using Engine.ViewBinding;
using Velmora.UI;

namespace Velmora.ViewBindings;

/// <summary>Plays a sequence forwards when a variable becomes true and backwards when it becomes false: toggle="{selected}".</summary>
[ViewAttribute("toggle")]
public sealed class ToggleAnimationSequencerApplicator : ComponentApplicator<AnimationSequence, ViewVariableBool>, IAutoViewListener
{
    /// <summary>Whether the sequence begins anew when the view gets a state.</summary>
    public bool RewindOnActivate { get; set; } = true;

    /// <inheritdoc/>
    public void Activate()
    {
        if (RewindOnActivate)
            Target.Rewind();
    }

    /// <inheritdoc/>
    public void Deactivate() { }

    /// <inheritdoc/>
    public override void Apply(AnimationSequence target, ViewVariableBool source)
    {
        var isOn = source.Value;
        using var _ = Untracked.Scope(); // steps may read variables
        if (isOn)
            target.PlayForward(resetFirst: false);
        else
            target.PlayBackwards(completeFirst: false);
    }
}
