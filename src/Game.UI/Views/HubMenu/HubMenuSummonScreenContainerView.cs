/*
 * Shows the summon screen: how much can be bought, how far the opening of the box has come, and
 * nested panels for the header and the wish list. The events for buying, starting the animation
 * and viewing the drop chances call the state, which holds the whole progress; the view keeps none
 * of it.
 */
using Velmora.Numerics;

namespace Game.UI.Views.HubMenu;

public interface IHubMenuSummonsScreenContainerState
{
    string SecondaryAnimKey { get; }

    bool CanOpen { get; }

    bool IsOpening { get; }

    /// <summary>Whether the player has tapped the box.</summary>
    bool IsAnimationToggled { get; }

    IState HeaderState { get; }

    IState HeroesWishListPanelState { get; }

    BigDouble AvailableForPurchase { get; }

    BigDouble AvailableForPurchaseMultiple { get; }

    bool IsOpened { get; }

    void PurchaseSingle();

    void PurchaseMultiple();

    void StartOpeningAnimation();

    void OpenDropChancesMenu();
}

public sealed class HubMenuSummonScreenContainerView : AutoView<IHubMenuSummonsScreenContainerState>
{
    [ViewPart] readonly ViewPanel headerPanel;
    [ViewPart] readonly ViewPanel heroesWishListPanel;

    /// <summary>
    /// The opening button shows only between the start of the opening and the tap. With IsOpening
    /// true and IsAnimationToggled false it is true; once the tap sets IsAnimationToggled it turns
    /// false, though IsOpening may still be true.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("can_open", () => State.CanOpen),
        this.Variable("is_opening", () => State.IsOpening),
        this.Variable("is_opened", () => State.IsOpened),
        this.Variable("is_anim_toggled", () => State.IsAnimationToggled),
        this.Variable("show_opening_button", () => State is { IsOpening: true, IsAnimationToggled: false }),
        this.Variable("global_anim_sequencer_secondary_key", () => State.SecondaryAnimKey, ""),
        this.Variable("available_for_purchase", () => State.AvailableForPurchase, 10),
        this.Variable("available_for_purchase_multiple", () => State.AvailableForPurchaseMultiple, 10),
    ];

    /// <summary>
    /// Single and multiple purchases are separate calls, and no amount is passed with either.
    /// </summary>
    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("purchase_single", () => State.PurchaseSingle()),
        this.Event("purchase_multiple", () => State.PurchaseMultiple()),
        this.Event("start_opening_animation", () => State.StartOpeningAnimation()),
        this.Event("open_drop_chances_menu", () => State.OpenDropChancesMenu()),
    ];

    protected override void Render()
    {
        base.Render();
        headerPanel.Render(State.HeaderState);
        heroesWishListPanel.Render(State.HeroesWishListPanelState);
    }
}
