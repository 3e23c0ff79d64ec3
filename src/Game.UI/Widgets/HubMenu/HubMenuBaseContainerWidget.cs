/*
 * Holds the hub together: a navigator with the page of the selected tab, the bar of tabs, and a
 * column of ad offers. These three are children with builders of their own, while the remaining
 * properties tell the view how to colour or hide the bar. The tabs' model decides what is
 * selected, moving or shown. The navigator is built once with its first page, and later changes of
 * tab reach it from outside.
 */
using Engine.Canvas;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.AdOffers;
using Game.Domain.Definitions;
using Game.Domain.MainTabs;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.AdOffers;
using Velmora.DropSystem;

namespace Game.UI.Widgets.HubMenu;

/// <summary>What stands under every screen between missions: the page of the selected tab, and the bar of tabs.</summary>
public sealed class HubMenuBaseContainerWidget : StatefulWidget
{
    public HubMenuBaseContainerWidget() => Key = GlobalBaseContainerKey;

    internal static GlobalKey<HubMenuBaseContainerState> GlobalBaseContainerKey { get; } = new();
}

sealed class HubMenuBaseContainerState : ViewState<HubMenuBaseContainerWidget>, IHubMenuBaseContainerState
{
    /// <summary>
    /// Names the navigator of the tabs, so that code outside can change its page without going
    /// through this state.
    /// </summary>
    public static readonly GlobalKey<NavigatorState> TabNavigatorKey = new();

    const float AdOfferGap = 18;

    [Inject] readonly MainTabsModel mainTabs;
    [Inject] readonly AdOffersModel adOffers;
    [Inject] readonly HubPages pages;

    /// <summary>
    /// An atom, because it is set from outside and the view must notice the change.
    /// </summary>
    readonly Atom<bool> hideMainTabsSmoothly = new(false);

    public HubMenuBaseContainerState()
    {
        TabPanel = CreateChild(BuildPanel);
        TabsContentState = CreateChild(BuildTabsContent);
        AdOffersPanelState = CreateChild(BuildAdOffers);
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuBaseContainer;

    public string TabKey => mainTabs.SelectedTab?.Key ?? "";

    public bool InTransition => mainTabs.AnyTabInTransition;

    /// <summary>
    /// A tab that is moving counts before the selected one, so the colour already suits it during
    /// the transition. With neither, the answer is false.
    /// </summary>
    public bool IsOnBlue => (mainTabs.TabInTransition ?? mainTabs.SelectedTab) is { } tab && pages.IsOnBlue(tab);

    /// <summary>
    /// The bar's own rule, kept by the model. HideMainTabsSmoothly is a separate switch, and
    /// setting one leaves the other as it was.
    /// </summary>
    public bool HideMainTabs => !mainTabs.IsBarShown;

    /// <summary>Hides the tabs while the box of a summon is opened.</summary>
    public bool HideMainTabsSmoothly
    {
        get => hideMainTabsSmoothly.Value;
        set => hideMainTabsSmoothly.Value = value;
    }

    public bool ShowTabsBg => TabKey is CoreConstants.MainTabs.MAP or CoreConstants.MainTabs.LOCKED;

    public IState TabPanel { get; }

    public IState TabsContentState { get; }

    public IState AdOffersPanelState { get; }

    Navigator BuildTabsContent()
    {
        using var _ = Untracked.Scope(); // a change of tab must not rebuild this: SwitchTabFlow shows the other page
        // This is only the page to begin with; the map stands in when no tab is selected yet.
        return new Navigator(TabNavigatorKey, mainTabs.SelectedTab?.Key ?? CoreConstants.MainTabs.MAP, pages.Routes);
    }

    /// <summary>
    /// Only primary tabs that have a page get a button, since another one would have nothing to
    /// show. SortOrder sets their order in the bar.
    /// </summary>
    RowWidget BuildPanel() => new(
        from tab in mainTabs.AllValues
        where tab.Type == TabType.Primary && pages.Has(tab)
        orderby tab.SortOrder
        select new HubMenuTabWidget(tab.Key))
    {
        Align = Alignment.Centre,
        Fills = true,
    };

    Widget BuildAdOffers()
    {
        // Covers both a missing offer and an inactive one; past this check the offer is there and
        // active.
        if (adOffers.Get(CoreConstants.AdOffers.RANDOM_CURRENCY) is not { IsActive: true } offer)
            return new Empty();
        // One item for each reward, one below the other, so an offer with 2 rewards shows 2 items.
        return new ColumnWidget(offer.Rewards.Select(static reward => new AdOfferRandomCurrencyWidget
        {
            ItemKey = reward.ItemKey,
            Amount = DropUtils.AmountOf(reward),
        }))
        {
            Align = Alignment.Centre,
            Gap = AdOfferGap,
        };
    }
}
