using Engine.Ecs;
using Engine.Widgets.Routes;
using Game.Domain.Locations;
using Game.Domain.Teams;
using Game.UI.Flows.Heroes;
using Game.UI.Flows.Scenes;
using Game.UI.Views.Locations;
using Game.UI.Widgets.Heroes;
using Game.UI.Widgets.Units;

namespace Game.UI.Widgets.Locations;

/// The card of a mission: who waits there, who goes, what it brings, and the button that starts it.
public sealed class LocationMenuWidget(string locationKey) : StatefulWidget
{
    public string LocationKey => locationKey;

    public Action? OnClose { get; init; }

    public Widget? DropsContent { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Locations.LocationMenu;
}

sealed class LocationMenuState : ViewState<LocationMenuWidget>, ILocationMenuState, ICloseable
{
    [Inject] readonly LocationsModel locations;
    [Inject] readonly TeamsModel teams;
    [Inject] readonly World world;

    public LocationMenuState()
    {
        DropsState = CreateChild(() => Widget.DropsContent);
        SquadPanelState = CreateChild(BuildSquad);
        EnemiesUnitsPanelState = CreateChild(() => new EnemiesUnitsPanelWidget(Location.Key, Location.Team, Location.LevelPower));
    }

    public override WidgetViewReference View => Widget.ViewReference;

    public string LocationKey => Location.Key;

    public int SurviveTime => (int)Location.LevelTimer;

    public int MissionNumber => Location.Mission;

    public int StageNumber => Location.Stage;

    public string Description => Location.Description;

    public bool CanChangeTeam => Team.CanEdit;

    public IState DropsState { get; }

    public IState SquadPanelState { get; }

    public IState EnemiesUnitsPanelState { get; }

    bool ICloseable.CanClose => Widget.OnClose != null;

    LocationModel Location => locations.Get(Widget.LocationKey);

    TeamModel Team => teams.Get(Location.Team);

    public void Start() => world.SetOut(Team, StartMission);

    public void OpenTeamMenu() => world.InitiateFlow(new OpenTeamMenuFlow(Team.Key, StartMission));

    public void Return() => Widget.OnClose?.Invoke();

    void ICloseable.Close() => Return();

    HeroesSquadPanelWidget BuildSquad() => new(showEditButton: true, Location.Team, onStart: StartMission)
    {
        OpenGearOnHold = true,
        BgEmptyItemsColorStyle = CoreConstants.ColorStyles.GRAY,
        ViewReference = UiConstants.Views.Heroes.HeroesSquadPanelCompact,
    };

    void StartMission() => world.InitiateFlow(new RequestEnterLocationFlow(Widget.LocationKey));
}
