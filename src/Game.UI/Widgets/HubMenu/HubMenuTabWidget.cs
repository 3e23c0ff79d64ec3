using System.Numerics;
using Engine.Ecs;
using Game.Domain.MainTabs;
using Game.ECS.Events;
using Game.UI.Flows.Hub;
using Game.UI.Views.HubMenu;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The button of a tab of the hub.</summary>
public sealed class HubMenuTabWidget(string tabKey) : StatefulWidget
{
    /// <summary>Where on the canvas the sign of a new tab was last shown. From there it flies into the bar.</summary>
    public static Vector2? UnlockTabPos { get; set; }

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

    public Action? OnSelectedTabChanged { get; set; }

    MainTabModel Tab => mainTabs.Get(TabKey);

    public void OpenTab()
    {
        if (!Tab.IsUnlocked)
        {
            toasts.NextFrame(AlertNotificationEvent.Refusal(AlertTabUnlock(TabKey)));
            return;
        }
        // A player who clicks the new tab before it was announced sees the announcement now.
        if (Tab.ShowUnlock)
        {
            world.InitiateFlow(new CheckMainTabUnlockShowFlow());
            return;
        }
        OnSelectedTabChanged?.Invoke();
        world.InitiateFlow(new SwitchTabFlow(TabKey));
    }
}
