/*
 * Puts the hub's pages and popups on the navigator through the shared helpers NewRoot, Push and
 * PushPopup, which make the route and build its page. Push hands each page builder a close action
 * that pops the very route the page was built for, and the builder must pass it on to the widget,
 * or the widget has nothing to close itself with. Methods returning PopTask let a caller wait for
 * the closing; the end of a PushTask must not be taken for that.
 */
using Engine.Widgets.Routes;
using Game.UI.Routes;
using Game.UI.Widgets.Campaigns;
using Game.UI.Widgets.Drops;
using Game.UI.Widgets.HubMenu;
using Game.UI.Widgets.Popups;
using Game.UI.Widgets.Quests;
using Game.UI.Widgets.TimeRewards;
using Velmora.UI.Routes;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    /// <summary>
    /// NewRoot hands its builder no close action, since this page takes the place of the others
    /// instead of lying over them.
    /// </summary>
    public static Task NewRootHubMenuBaseContainer(this NavigatorState navigator) =>
        NewRoot(navigator, "hub_menu_base_container", static () => new HubMenuBaseContainerWidget());

    /// <summary>Ends when the player has closed it.</summary>
    public static Task PushDropsMenu(this NavigatorState navigator, string dropGuid) =>
        Push(navigator, close => new DropsMenuWidget(dropGuid) { OnClose = close },
            static page => new FadeOverlayRoute(UiConstants.Views.BlackOverlay, new RouteSettings("drops_menu", ModalType.Fullscreen), page, 0.2f, 0.2f)).PopTask;

    /// <summary>
    /// OnCollect and OnClose get the same action, so collecting pops the popup just as closing it
    /// does.
    /// </summary>
    public static Task PushPassiveIncomeMenu(this NavigatorState navigator) =>
        PushPopup(navigator, "passive_income_menu", static close => new PopupWidget("POPUP_PASSIVE_INCOME")
        {
            Content = new TimeRewardsMenuWidget { OnCollect = close },
            OnClose = close,
        }).PushTask;

    /// <summary>
    /// Calls Push directly because PushPopup would fix the black overlay and ModalType.Popup, while
    /// this menu takes the blue one and ModalType.Fullscreen.
    /// </summary>
    public static Task PushQuestsMenu(this NavigatorState navigator, QuestMenuTab tab) =>
        Push(navigator, close => new QuestMenuScreenWidget { InitialTab = tab, OnClose = close },
            static page => new ScaleOutOverlayRoute(UiConstants.Views.BlueOverlay, new RouteSettings("quests_menu", ModalType.Fullscreen), page)).PushTask;

    /// <summary>Ends when the player has closed it.</summary>
    public static Task PushCampaignIntro(this NavigatorState navigator, string campaignKey) =>
        PushPopup(navigator, "campaign_chapter_intro", close => new CampaignIntroWidget(campaignKey) { OnClose = close }).PopTask;

    /// <summary>Ends when the player has closed it.</summary>
    public static Task PushCampaignEnding(this NavigatorState navigator) =>
        PushPopup(navigator, "campaign_ending", static close => new CampaignEndingWidget { OnClose = close }).PopTask;

    /// <summary>Ends when the player has closed it.</summary>
    public static Task PushHubMenuTabUnlock(this NavigatorState navigator, string tabKey) =>
        PushPopup(navigator, "campaign_chapter_intro", close => new PopupWidget(tabKey + "_TAB")
        {
            Content = new HubMenuTabUnlockWidget(tabKey) { OnClose = close },
        }).PopTask;
}
