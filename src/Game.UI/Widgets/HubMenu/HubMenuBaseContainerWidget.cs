using Engine.Canvas;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.Definitions;
using Game.Domain.MainTabs;
using Game.UI.Views.HubMenu;

namespace Game.UI.Widgets.HubMenu;

/// What stands under every screen between missions: the page of the selected tab, and the bar of tabs.
public sealed class HubMenuBaseContainerWidget : StatefulWidget;

sealed class HubMenuBaseContainerState : ViewState<HubMenuBaseContainerWidget>, IHubMenuBaseContainerState
{
    public static readonly GlobalKey<NavigatorState> TabNavigatorKey = new();

    [Inject] readonly MainTabsModel mainTabs;
    [Inject] readonly HubPages pages;

    public HubMenuBaseContainerState()
    {
        TabPanel = CreateChild(BuildPanel);
        TabsContentState = CreateChild(BuildTabsContent);
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuBaseContainer;

    public bool HideMainTabs => mainTabs.SelectedTab is { Type: not TabType.Primary };

    public IState TabPanel { get; }

    public IState TabsContentState { get; }

    Navigator BuildTabsContent()
    {
        using var _ = Untracked.Scope(); // later tabs come by a switch
        return new Navigator(TabNavigatorKey, mainTabs.SelectedTab?.Key ?? CoreConstants.MainTabs.MAP, pages.Routes);
    }

    RowWidget BuildPanel() => new(
        from tab in mainTabs.AllValues
        where tab.Type == TabType.Primary && pages.Routes.ContainsKey(tab.Key)
        orderby tab.SortOrder
        select new HubMenuTabWidget(tab.Key))
    {
        Align = Alignment.Centre,
        Fills = true,
    };
}
