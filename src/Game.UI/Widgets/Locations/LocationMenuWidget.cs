/*
 * Shows the card of a mission and starts its battle. BattleStartState does the shared work and
 * gets TeamKey, StartBattle and Return from here. Its Start enters the battle at once if the team
 * is complete or may not be edited, and otherwise opens the team menu with StartBattle as the
 * callback.
 */
using Engine.Widgets.Routes;
using Game.Domain.Locations;
using Game.UI.Flows.Scenes;
using Game.UI.Views.Locations;
using Game.UI.Widgets.Units;

namespace Game.UI.Widgets.Locations;

/// <summary>The card of a mission: who waits there, who goes, what it brings, and the button that starts it.</summary>
public sealed class LocationMenuWidget(string locationKey) : StatefulWidget
{
    public string LocationKey => locationKey;

    public Action? OnClose { get; init; }

    public Widget? DropsContent { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Locations.LocationMenu;
}

sealed class LocationMenuState : BattleStartState<LocationMenuWidget>, ILocationMenuState, ICloseable
{
    [Inject] readonly LocationsModel locations;

    public LocationMenuState()
    {
        // Without DropsContent the builder returns null.
        DropsState = CreateChild(() => Widget.DropsContent);
        EnemiesUnitsPanelState = CreateChild(() => new EnemiesUnitsPanelWidget(Location.Key, Location.Team, Location.LevelPower));
    }

    public override WidgetViewReference View => Widget.ViewReference;

    public string LocationKey => Location.Key;

    /// <summary>
    /// The cast drops the fraction, so 90.8 becomes 90.
    /// </summary>
    public int SurviveTime => (int)Location.LevelTimer;

    public int MissionNumber => Location.Mission;

    public int StageNumber => Location.Stage;

    public string Description => Location.Description;

    public bool CanChangeTeam => Team.CanEdit;

    public bool HasFreePlace => Team.HasFreePlace;

    /// <summary>
    /// Counts entries, not amounts: two drops and one reward of 500 coins give 3.
    /// </summary>
    public int DropCount => Location.VictoryDrops.Count + Location.CurrencyRewards.Count;

    public IState DropsState { get; }

    public IState EnemiesUnitsPanelState { get; }

    /// <summary>
    /// The class lists ICloseable again because an explicit member needs that; Close still comes
    /// from the base class. Without OnClose this is false, and Return does nothing.
    /// </summary>
    bool ICloseable.CanClose => Widget.OnClose != null;

    protected override string TeamKey => Location.Team;

    protected override bool OpenGearOnHold => true;

    LocationModel Location => locations.Get(Widget.LocationKey);

    public override void Return() => Widget.OnClose?.Invoke();

    protected override void StartBattle() => world.InitiateFlow(new RequestEnterLocationFlow(Widget.LocationKey));
}
