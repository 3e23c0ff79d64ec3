/*
 * Presents the current floor of the endless tower with its drops and enemies, and starts the
 * battle there. InitState runs the command that selects a tower, and the properties then read it
 * through Tower. That may be null, so they fall back to zero or an empty string.
 */
using Engine.Canvas;
using Game.Domain.EndlessTowers;
using Game.UI.Flows.Hub;
using Game.UI.Flows.Scenes;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.Locations;
using Game.UI.Widgets.Units;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The next floor of the tower.</summary>
[HubPage(CoreConstants.SecondaryTabs.ENDLESS_TOWER, Ground = HubPageGround.Blue)]
public sealed class HubMenuEndlessTowerContainerWidget : StatefulWidget;

sealed class HubMenuEndlessTowerContainerState : BattleStartState<HubMenuEndlessTowerContainerWidget>, IHubMenuEndlessTowerContainerState
{
    [Inject] readonly EndlessTowersModel endlessTowers;

    public HubMenuEndlessTowerContainerState()
    {
        DropsState = CreateChild(() => ModeRewards.Of(Tower, UiConstants.Views.Drops.DropPlaceHolderBigger, Alignment.Centre));
        // Without a tower there is no location key or level power to build the panel from, so the
        // builder yields null.
        EnemiesUnitsPanelState = CreateChild(() => Tower is { } tower ? new EnemiesUnitsPanelWidget(tower.LocationKey, TeamKey, tower.TowerLocation.LevelPower) : null);
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuEndlessTowerContainer;

    public bool HasTower => Tower != null;

    public int Floor => Tower?.Level ?? 0;

    public string LocationKey => Tower?.LocationKey ?? "";

    /// <summary>
    /// The cast drops the fraction, so a timer of 90.8 gives 90.
    /// </summary>
    public int SurviveTime => (int)(Tower?.TowerLocation.LevelTimer ?? 0);

    public string Description => Tower?.TowerLocation.Description ?? "";

    public IState DropsState { get; }

    public IState EnemiesUnitsPanelState { get; }

    protected override string TeamKey => CoreConstants.Teams.ENDLESS_TOWER_TEAM;

    EndlessTowerModel? Tower => endlessTowers.Current;

    public override void Return() => world.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.MISSIONS));

    protected override void InitState() => world.Execute(new SelectEndlessTowerCommand());

    protected override void StartBattle()
    {
        // Tower is read again at the moment of the start; if it is null, no flow begins.
        if (Tower is { } tower)
            world.InitiateFlow(new RequestEnterLocationFlow(tower.LocationKey));
    }
}
