namespace Game.UI.Views.HubMenu;

public interface IHubMenuEndlessTowerContainerState
{
    /// <summary>Whether there is any tower to climb.</summary>
    bool HasTower { get; }

    int Floor { get; }

    string LocationKey { get; }

    int SurviveTime { get; }

    string Description { get; }

    IState DropsState { get; }

    IState SquadPanelState { get; }

    IState EnemiesUnitsPanelState { get; }

    void Start();

    void OpenTeamMenu();

    void Return();
}

public sealed class HubMenuEndlessTowerContainerView : AutoView<IHubMenuEndlessTowerContainerState>
{
    [ViewPart] readonly ViewPanel dropsPanel;
    [ViewPart] readonly ViewPanel squadPanel;
    [ViewPart] readonly ViewPanel enemiesUnits;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("has_tower", () => State.HasTower, true),
        this.Variable("floor", () => State.Floor, 7),
        this.Variable("location_key", () => State.LocationKey, "EndlessTowerUnitTypes1"),
        this.Variable("description", () => State.Description, "LOCATION_EndlessTowerUnitTypes1"),
        this.Variable("survive_time", () => State.SurviveTime, 120),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("start", () => State.Start()),
        this.Event("open_team_menu", () => State.OpenTeamMenu()),
        this.Event("return", () => State.Return()),
    ];

    protected override void Render()
    {
        base.Render();
        dropsPanel.Render(State.DropsState);
        squadPanel.Render(State.SquadPanelState);
        enemiesUnits.Render(State.EnemiesUnitsPanelState);
    }
}
