/*
 * Shows a card for a drop, with its type, slot, hero or currency and amount. The open_drop_info
 * event goes to the state, and activation plays the fly sequence when the drop comes from a
 * summon.
 */
using Engine.Canvas.Sequences;
using Game.Domain.Definitions;
using Velmora.Numerics;

namespace Game.UI.Views.Drops;

public interface IDropPlaceholderState
{
    string SlotType { get; }

    string DropType { get; }

    string HeroKey { get; }

    string CurrencyKey { get; }

    /// <summary>
    /// Also decides show_amount: 0 gives false, any other number gives true.
    /// </summary>
    BigDouble Amount { get; }

    bool IsSummonDrop { get; }

    void OpenDropInfo();
}

public sealed class DropPlaceholderView : AutoView<IDropPlaceholderState>
{
    // How the card comes out of a summon's box.
    [ViewPart] readonly AnimationSequence? fly;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("slot_type", () => State.SlotType, SlotType.Head),
        this.Variable("drop_type", () => State.DropType, "currency"),
        this.Variable("hero_key", () => State.HeroKey, "Random"),
        this.Variable("currency_key", () => State.CurrencyKey, "Bucks"),
        this.Variable("amount", () => State.Amount, 100000000),
        this.Variable("show_amount", () => State.Amount != 0),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("open_drop_info", () => State.OpenDropInfo())];

    protected override void Activate()
    {
        base.Activate();
        // The sequence is optional, so a summon drop in a layout without it appears with no
        // animation instead of failing.
        if (State.IsSummonDrop)
            fly?.PlayForward();
    }
}
