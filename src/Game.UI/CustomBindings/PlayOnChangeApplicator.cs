using Engine.Canvas.Sequences;
using Engine.Reactive;

namespace Game.UI.CustomBindings;

/// <summary>Plays a sequence whenever a number moves one way. The first value of each state is no change.</summary>
public abstract class PlayOnChangeApplicator(int direction) : ComponentApplicator<AnimationSequence, ViewVariable>, IAutoViewListener
{
    double? last;

    public void Activate()
    {
        last = null;
        Target.Complete(runCalls: false);
        Apply();
    }

    public void Deactivate() { }

    public override void Apply(AnimationSequence target, ViewVariable source)
    {
        var value = source.AsNumber;
        var hasMoved = (value - last) * direction > 0;
        last = value;
        using var _ = Untracked.Scope(); // steps may read variables
        if (hasMoved)
            target.Play();
    }
}

/// <summary>Plays a sequence whenever a number gets smaller: playOnFall="{health}".</summary>
[ViewAttribute("playOnFall")]
public sealed class PlayOnFallApplicator() : PlayOnChangeApplicator(-1);

/// <summary>Plays a sequence whenever a number gets greater: playOnRise="{kills}".</summary>
[ViewAttribute("playOnRise")]
public sealed class PlayOnRiseApplicator() : PlayOnChangeApplicator(1);
