/*
 * Shows the panels for special orders, the tower, the arena and guild wars in a scrolling list.
 * The panels are given a mission key and work out their lock, rewards and destination themselves.
 * What this state adds is the tower selection in InitState, on which the tower panel's rewards
 * depend.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.EndlessTowers;
using Game.UI.Views.HubMenu;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The tab with the kinds of battles that lie off the campaign's road.</summary>
[HubPage(CoreConstants.MainTabs.MISSIONS, Ground = HubPageGround.Blue)]
public sealed class HubMenuMissionsContainerWidget : StatefulWidget;

sealed class HubMenuMissionsContainerState : ViewState<HubMenuMissionsContainerWidget>, IHubMenuMissionsContainerState
{
    const float PanelGap = 28;
    const float RoomForRibbon = 34;

    [Inject] readonly EndlessTowersModel endlessTowers;
    [Inject] readonly World world;

    public HubMenuMissionsContainerState() => ContentState = CreateChild(BuildContent);

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuMissionsContainer;

    public IState ContentState { get; }

    // The tower's panel shows what the next climb brings.
    protected override void InitState()
    {
        // The command is skipped while the tower is locked, so visiting this tab does not select a
        // floor before the feature opens.
        if (endlessTowers.IsFeatureUnlocked)
            world.Execute(new SelectEndlessTowerCommand());
    }

    /// <summary>
    /// The array order is the order on screen. The padding row must stay last, since it is there to
    /// let the guild wars panel scroll up.
    /// </summary>
    static ScrollList BuildContent() => new(
    [
        new HubMenuMissionsItemPanelWidget(CoreConstants.Missions.SPECIAL_ORDERS),
        new HubMenuMissionsItemPanelWidget(CoreConstants.Missions.TOWER),
        new HubMenuMissionsItemPanelWidget(CoreConstants.Missions.ARENA),
        new HubMenuMissionsItemPanelWidget(CoreConstants.Missions.GUILD_WARS),
        .. HubMenuMissionsItemPanelWidget.BuildPaddingRow(1),
    ])
    {
        Align = Alignment.Centre,
        LineGap = PanelGap,
        Padding = new Edges(0, RoomForRibbon, 0, 0),
        ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarWhite,
    };
}
