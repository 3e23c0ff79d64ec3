/*
 * Shows how far a trigger time has come against its maximum, with an attention flag, over a point
 * of the world; both durations go out as they are, without a ratio.
 */
using System.Numerics;

namespace Game.UI.Views.Overlays;

public interface IUnitAttentionStatusBarState : IWorldOverlayState
{
    float CurrentTriggerDuration { get; }

    float MaxTriggerDuration { get; }

    float Scale { get; }

    bool Attention { get; }
}

public sealed class UnitAttentionStatusBarView : WorldOverlayView<IUnitAttentionStatusBarState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("current_value", () => State.CurrentTriggerDuration, 1.4f),
        this.Variable("max_value", () => State.MaxTriggerDuration, 4f),
        this.Variable("attention", () => State.Attention),
    ];

    protected override void Activate()
    {
        base.Activate();
        // Read on activation and not in Render, so this line does not follow a later change of the
        // scale.
        Element.Scale = new Vector2(State.Scale);
    }
}
