namespace Game.UI.Views.Locations;

public interface ILocationMenuState
{
    string LocationKey { get; }

    int SurviveTime { get; }

    int MissionNumber { get; }

    int StageNumber { get; }

    string Description { get; }

    bool CanChangeTeam { get; }

    IState DropsState { get; }

    IState SquadPanelState { get; }

    IState EnemiesUnitsPanelState { get; }

    void Start();

    void OpenTeamMenu();

    void Return();
}

public sealed class LocationMenuView : AutoView<ILocationMenuState>
{
    [ViewPart] readonly ViewPanel dropsPanel;
    [ViewPart] readonly ViewPanel squadPanel;
    [ViewPart] readonly ViewPanel enemiesUnits;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("location_key", () => State.LocationKey, "Mission_1_1"),
        this.Variable("survive_time", () => State.SurviveTime, int.MaxValue),
        this.Variable("description", () => State.Description, "LOCATION_Mission_1_1"),
        this.Variable("mission_number", () => State.MissionNumber, 1),
        this.Variable("stage_number", () => State.StageNumber, 1),
        this.Variable("can_change_team", () => State.CanChangeTeam, true),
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
