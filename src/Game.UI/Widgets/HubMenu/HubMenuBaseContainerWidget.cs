using Engine.Canvas;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.Definitions;
using Game.Domain.MainTabs;
using Game.UI.Routes;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.AlertNotifications;

namespace Game.UI.Widgets.HubMenu;

/// What stands under every screen between missions: the page of the selected tab, and the bar of tabs.
public sealed class HubMenuBaseContainerWidget : StatefulWidget;

sealed class HubMenuBaseContainerState : ViewState<HubMenuBaseContainerWidget>, IHubMenuBaseContainerState
{
    public static readonly GlobalKey<NavigatorState> TabNavigatorKey = new();

    // A tab gets its button as soon as it has a page here.
    static readonly Dictionary<string, Func<Route>> Pages = new()
    {
        [CoreConstants.MainTabs.MAP] = static () => Page(CoreConstants.MainTabs.MAP, new HubMenuMapContainerWidget(), 0, 0.3f),
        [CoreConstants.MainPages.EMPTY] = static () => Page(CoreConstants.MainPages.EMPTY, new Empty(), 0.2f, 0.01f),
    };

    [Inject] readonly MainTabsModel mainTabs;

    public HubMenuBaseContainerState()
    {
        Alert = CreateChild(() => new AlertNotificationWidget());
        TabPanel = CreateChild(BuildPanel);
        TabsContentState = CreateChild(() => new Navigator(TabNavigatorKey, CoreConstants.MainTabs.MAP, Pages));
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuBaseContainer;

    public bool HideMainTabs => mainTabs.SelectedTab is { Type: not TabType.Primary };

    public IState TabPanel { get; }

    public IState TabsContentState { get; }

    public IState Alert { get; }

    static TabOverlayRoute Page(string name, Widget page, float seconds, float reverseSeconds) =>
        new(UiConstants.Views.TransparentOverlay, new RouteSettings(name, ModalType.Fullscreen), (_, _, _) => page, seconds, reverseSeconds);

    RowWidget BuildPanel() => new(
        from tab in mainTabs.AllValues
        where tab.Type == TabType.Primary && Pages.ContainsKey(tab.Key)
        orderby tab.SortOrder
        select new HubMenuTabWidget(tab.Key))
    {
        Align = Alignment.Centre,
        Fills = true,
    };
}
