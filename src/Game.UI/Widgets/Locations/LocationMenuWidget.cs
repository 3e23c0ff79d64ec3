using Engine.Ecs;
using Game.Domain.Locations;
using Game.UI.Flows.Scenes;
using Game.UI.Views.Locations;
using Game.UI.Widgets.Heroes;
using Game.UI.Widgets.Units;

namespace Game.UI.Widgets.Locations;

/// The card of a mission: who waits there, who goes, what it brings, and the button that starts it.
public sealed class LocationMenuWidget(string locationKey) : StatefulWidget
{
    public string LocationKey => locationKey;

    public Widget? DropsContent { get; init; }
}

sealed class LocationMenuState : ViewState<LocationMenuWidget>, ILocationMenuState
{
    [Inject] readonly LocationsModel locations;
    [Inject] readonly World world;

    public LocationMenuState()
    {
        DropsState = CreateChild(() => Widget.DropsContent);
        SquadPanelState = CreateChild(() => new HeroesSquadPanelWidget(showEditButton: true, Location.Team) { ViewReference = UiConstants.Views.Heroes.HeroesSquadPanelCompact });
        EnemiesUnitsPanelState = CreateChild(() => new EnemiesUnitsPanelWidget(Location.Key, Location.Team, Location.LevelPower));
    }

    public override WidgetViewReference View => UiConstants.Views.Locations.LocationMenuWithTabs;

    public int MissionNumber => Location.Mission;

    public int StageNumber => Location.Stage;

    public string Description => Location.Description;

    public IState DropsState { get; }

    public IState SquadPanelState { get; }

    public IState EnemiesUnitsPanelState { get; }

    LocationModel Location => locations.Get(Widget.LocationKey);

    public void Start() => world.InitiateFlow(new RequestEnterLocationFlow(Widget.LocationKey));
}
