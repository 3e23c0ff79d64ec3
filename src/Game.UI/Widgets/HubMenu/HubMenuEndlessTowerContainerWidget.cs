using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Routes;
using Game.Domain.EndlessTowers;
using Game.Domain.Teams;
using Game.UI.Flows.Heroes;
using Game.UI.Flows.Hub;
using Game.UI.Flows.Scenes;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.Heroes;
using Game.UI.Widgets.Units;

namespace Game.UI.Widgets.HubMenu;

/// The next floor of the tower.
[HubPage(CoreConstants.MainTabs.ENDLESS_TOWER, Ground = HubPageGround.Blue)]
public sealed class HubMenuEndlessTowerContainerWidget : StatefulWidget;

sealed class HubMenuEndlessTowerContainerState : ViewState<HubMenuEndlessTowerContainerWidget>, IHubMenuEndlessTowerContainerState, ICloseable
{
    const string TeamKey = CoreConstants.Teams.ENDLESS_TOWER_TEAM;

    [Inject] readonly World world;
    [Inject] readonly EndlessTowersModel endlessTowers;
    [Inject] readonly TeamsModel teams;

    public HubMenuEndlessTowerContainerState()
    {
        DropsState = CreateChild(() => ModeRewards.Of(Tower, UiConstants.Views.Drops.DropPlaceHolderBigger, Alignment.Centre));
        SquadPanelState = CreateChild(BuildSquad);
        EnemiesUnitsPanelState = CreateChild(() => Tower is { } tower ? new EnemiesUnitsPanelWidget(tower.LocationKey, TeamKey, tower.TowerLocation.LevelPower) : null);
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuEndlessTowerContainer;

    public bool HasTower => Tower != null;

    public int Floor => Tower?.Level ?? 0;

    public string LocationKey => Tower?.LocationKey ?? "";

    public int SurviveTime => (int)(Tower?.TowerLocation.LevelTimer ?? 0);

    public string Description => Tower?.TowerLocation.Description ?? "";

    public IState DropsState { get; }

    public IState SquadPanelState { get; }

    public IState EnemiesUnitsPanelState { get; }

    EndlessTowerModel? Tower => endlessTowers.Current;

    public void Start() => world.SetOut(teams.Get(TeamKey), StartFight);

    public void OpenTeamMenu() => world.InitiateFlow(new OpenTeamMenuFlow(TeamKey, StartFight));

    public void Return() => world.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.MISSIONS));

    void ICloseable.Close() => Return();

    protected override void InitState() => world.Execute(new SelectEndlessTowerCommand());

    void StartFight()
    {
        if (Tower is { } tower)
            world.InitiateFlow(new RequestEnterLocationFlow(tower.LocationKey));
    }

    HeroesSquadPanelWidget BuildSquad() => new(showEditButton: true, TeamKey, onStart: StartFight)
    {
        OpenGearOnHold = true,
        BgEmptyItemsColorStyle = CoreConstants.ColorStyles.GRAY,
        ViewReference = UiConstants.Views.Heroes.HeroesSquadPanelCompact,
    };
}
