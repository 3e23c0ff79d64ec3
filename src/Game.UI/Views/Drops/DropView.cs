/*
 * Shows a reward card that reveals itself once, at a time set by its state. The values go out as
 * variables, and open_drop_info goes to the state. On activation the view turns the time of the
 * reveal into a waiting time, puts it into the sequence's first step and plays it.
 */
using Engine.Canvas.Sequences;
using Game.Domain.Definitions;
using Velmora.Numerics;

namespace Game.UI.Views.Drops;

public interface IDropState
{
    string DropType { get; }

    string ItemKey { get; }

    BigDouble DoubleAmount { get; }

    int Amount { get; }

    /// <summary>How many such rewards there are.</summary>
    int Count { get; }

    /// <summary>When the card reveals itself, in unscaled time.</summary>
    float ActivationTime { get; }

    string DropRarity { get; }

    string HeroDropRole { get; }

    int HeroTier { get; }

    /// <summary>Whether the card has still to reveal itself.</summary>
    bool FirstInit { get; set; }

    void OpenDropInfo();
}

public sealed class DropView : AutoView<IDropState>
{
    // Its first step waits until it is the card's turn.
    [ViewPart] readonly AnimationSequence reveal;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("item_key", () => State.ItemKey, "Bucks"),
        this.Variable("double_amount", () => State.DoubleAmount, 999999),
        this.Variable("amount", () => State.Amount),
        this.Variable("count", () => State.Count, 1),
        this.Variable("activation_time", () => State.ActivationTime),
        this.Variable("drop_rarity", () => State.DropRarity, ItemsRarity.Rare),
        this.Variable("hero_drop_role", () => State.HeroDropRole, HeroRole.Damage),
        this.Variable("hero_drop_tier", () => State.HeroTier, 3),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("open_drop_info", () => State.OpenDropInfo())];

    protected override void Activate()
    {
        base.Activate();
        if (!State.FirstInit)
            return;
        // Cleared in the state, not in the view, so activating the same state again leaves at the
        // check above and does not replay the reveal. The next line needs a WaitStep as the
        // sequence's first step, or the cast throws. It turns a point in time into a delay:
        // ActivationTime 12.5 at clock time 12 waits 0.5.
        State.FirstInit = false;
        ((WaitStep)reveal.Steps[0]).Interval = (float)(State.ActivationTime - Element.Canvas!.Clock.UnscaledTime);
        // Has to come after the interval is set, so that the sequence starts with this card's
        // delay.
        reveal.PlayForward();
    }
}
