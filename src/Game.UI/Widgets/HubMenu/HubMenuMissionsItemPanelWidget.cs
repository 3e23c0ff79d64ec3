/*
 * Drives one panel on the missions tab, for the kind of battle named by its mission key. That key
 * alone decides the lock, the countdown, the rewards and where Go leads. Special orders and the
 * tower have models behind them; other keys stay locked, show no rewards and lead nowhere. A press
 * on a locked panel answers with a toast about the tutorial that unlocks it.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.EndlessTowers;
using Game.Domain.SpecialOrders;
using Game.ECS.Events;
using Game.UI.Flows.Hub;
using Game.UI.Views.HubMenu;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.HubMenu;

/// <summary>A kind of battle: what it pays, and the way there.</summary>
public sealed class HubMenuMissionsItemPanelWidget(string missionKey) : StatefulWidget
{
    /// <summary>
    /// Size of one padding row; these rows hold no content.
    /// </summary>
    const float EMPTY_CONTAINER_WIDTH = 1020;
    const float EMPTY_CONTAINER_HEIGHT = 580;

    public string MissionKey => missionKey;

    /// <summary>Room in which the last panel can be scrolled clear of the bar of tabs.</summary>
    public static IEnumerable<Widget> BuildPaddingRow(int rows) => Spacer.Repeat(rows, EMPTY_CONTAINER_WIDTH, EMPTY_CONTAINER_HEIGHT);
}

sealed class HubMenuMissionsItemPanelState : ViewState<HubMenuMissionsItemPanelWidget>, IHubMenuMissionsItemPanelState
{
    [Inject] readonly SpecialOrdersModel specialOrders;
    [Inject] readonly EndlessTowersModel endlessTowers;
    [Inject] readonly World world;
    [Inject] readonly EventChannel<AlertNotificationEvent> toasts;

    public HubMenuMissionsItemPanelState() => RewardsPanelState = CreateChild(BuildRewards);

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuMissionItemPanel;

    public string MissionKey => Widget.MissionKey;

    /// <summary>
    /// Only special orders have a countdown. For other keys, and when SecondsToRefresh is null, the
    /// view's own constant tells it that there is none to show.
    /// </summary>
    public int RefreshCooldown => MissionKey == CoreConstants.Missions.SPECIAL_ORDERS && specialOrders.SecondsToRefresh is { } seconds
        ? seconds
        : HubMenuMissionsItemPanelView.REFRESH_COOLDOWN_STATE;

    /// <summary>
    /// The arena and guild wars reach the default arm, so they are locked whatever the player has
    /// done.
    /// </summary>
    public bool IsLocked => MissionKey switch
    {
        CoreConstants.Missions.SPECIAL_ORDERS => !specialOrders.IsFeatureUnlocked,
        CoreConstants.Missions.TOWER => !endlessTowers.IsFeatureUnlocked,
        _ => true,
    };

    public IState RewardsPanelState { get; }

    public void Go()
    {
        // The guarded cases must stand before the plain ones with the same key, since the first
        // match wins. A locked tower stops at its refusal, and an unlocked one fails the guard and
        // goes on to open the menu. The arena and guild wars match no case, so a press does
        // nothing.
        switch (MissionKey)
        {
            case CoreConstants.Missions.SPECIAL_ORDERS when IsLocked: Refuse(CoreConstants.Tutorials.SPECIAL_MISSION); break;
            case CoreConstants.Missions.TOWER when IsLocked: Refuse(CoreConstants.Tutorials.BASE_DEFENCE); break;
            case CoreConstants.Missions.SPECIAL_ORDERS: world.InitiateFlow(new OpenSpecialOrdersMenuFlow()); break;
            case CoreConstants.Missions.TOWER: world.InitiateFlow(new OpenTowerMenuFlow()); break;
        }
    }

    /// <summary>
    /// Takes the key of the tutorial the player still needs, which differs from the mission key.
    /// </summary>
    void Refuse(string lesson) => toasts.NextFrame(AlertNotificationEvent.Refusal(AlertTutorialUnlock(lesson)));

    /// <summary>
    /// The tower's rewards are those of the currently selected floor, so they rely on the selection
    /// made when the missions tab starts.
    /// </summary>
    Widget BuildRewards() => MissionKey switch
    {
        CoreConstants.Missions.SPECIAL_ORDERS => ModeRewards.OfSpecialOrders(UiConstants.Views.Drops.DropPlaceholder, Alignment.Start),
        CoreConstants.Missions.TOWER => ModeRewards.Of(endlessTowers.Current, UiConstants.Views.Drops.DropPlaceholder, Alignment.Start),
        _ => new Empty(),
    };
}
