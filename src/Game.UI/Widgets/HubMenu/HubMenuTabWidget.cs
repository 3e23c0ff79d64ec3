using Engine.Ecs;
using Game.Domain.MainTabs;
using Game.ECS.Events;
using Game.UI.Flows.Hub;
using Game.UI.Views.HubMenu;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.HubMenu;

/// The button of a tab of the hub.
public sealed class HubMenuTabWidget(string tabKey) : StatefulWidget
{
    public string TabKey => tabKey;
}

sealed class HubMenuTabState : ViewState<HubMenuTabWidget>, IHubMenuTabState
{
    [Inject] readonly MainTabsModel mainTabs;
    [Inject] readonly World world;
    [Inject] readonly EventChannel<AlertNotificationEvent> toasts;

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuTabItem;

    public string TabKey => Widget.TabKey;

    public bool Interactive => !IsSelected && !mainTabs.AnyTabInTransition;

    public bool IsSelected => Tab.IsSelected;

    public bool HasNotify => Tab.HasNotify && !IsLocked;

    public bool IsLocked => !Tab.IsUnlocked || Tab.ShowUnlock;

    MainTabModel Tab => mainTabs.Get(TabKey);

    public void OpenTab()
    {
        if (IsLocked)
            toasts.NextFrame(AlertNotificationEvent.StillLocked(AlertTabUnlock(TabKey)));
        else
            world.InitiateFlow(new SwitchTabFlow(TabKey));
    }
}
