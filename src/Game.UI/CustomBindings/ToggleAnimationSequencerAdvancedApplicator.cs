using Engine.Canvas.Sequences;
using Engine.Reactive;

namespace Game.UI.CustomBindings;

/// <summary>Nothing in this game uses it. Plays a sequence forwards when a variable becomes true and backwards when it becomes false, like "toggle",
/// but can stop instead of playing backwards, and can finish what it began: toggleAdvanced="{is_charging}" toggleAdvanced.resetOnStop="true".</summary>
[ViewAttribute("toggleAdvanced")]
public sealed class ToggleAnimationSequencerAdvancedApplicator : ComponentApplicator<AnimationSequence, ViewVariableBool>
{
    bool wasOn;

    /// <summary>Whether the sequence begins anew whenever the element appears.</summary>
    public bool RewindOnEnable { get; set; } = true;

    /// <summary>Whether it jumps back to its beginning instead of playing backwards.</summary>
    public bool ResetOnStop { get; set; }

    /// <summary>Whether changes are ignored while it plays.</summary>
    public bool ForcePlayToTheEnd { get; set; }

    public override void Apply(AnimationSequence target, ViewVariableBool source)
    {
        var isOn = source.Value;
        if (isOn == wasOn || ForcePlayToTheEnd && target.IsPlaying)
            return;
        wasOn = isOn;
        using var _ = Untracked.Scope(); // steps may read variables
        if (isOn)
            target.PlayForward(resetFirst: false);
        else if (ResetOnStop)
            target.Rewind();
        else
            target.PlayBackwards(completeFirst: false);
    }

    protected override void OnRenewed()
    {
        base.OnRenewed();
        wasOn = false;
    }

    protected override void OnEnabled()
    {
        if (!RewindOnEnable)
            return;
        Target.Rewind();
        if (wasOn)
            Target.PlayForward();
    }
}
