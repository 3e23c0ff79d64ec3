using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.Reactive;

namespace Game.UI.CustomBindings;

/// <summary>Plays a sequence once, so many seconds after its element appeared: playAfter="{delay}". With playAfter="0" it begins at once.</summary>
[ViewAttribute("playAfter")]
public sealed class PlayAnimationSequencerDelayedApplicator : ComponentApplicator<AnimationSequence, ViewVariableFloat>, ICanvasUpdate
{
    float time;
    bool activated;

    /// <summary>Whether everything stands as at the sequence's beginning until then.</summary>
    public bool RewindOnEnable { get; set; } = true;

    public void Update(float seconds)
    {
        if (activated)
            return;
        time += seconds;
        Apply();
    }

    public override void Apply(AnimationSequence target, ViewVariableFloat source)
    {
        var delay = source.Value;
        if (!IsLive || time < delay)
            return;
        using var _ = Untracked.Scope(); // steps may read variables
        activated = true;
        target.PlayForward(resetFirst: false);
    }

    protected override void OnEnabled()
    {
        (time, activated) = (0, false);
        if (RewindOnEnable)
            Target.Rewind();
    }
}
