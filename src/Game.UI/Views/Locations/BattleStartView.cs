/*
 * Provides the common part of the screens shown before a battle. It binds the location, survival
 * time and description, forwards start, team menu and return, and in Render passes the drops,
 * squad and enemies to their panels. LocationMenuView builds on it.
 */
namespace Game.UI.Views.Locations;

/// <summary>A battle that a team may set out into.</summary>
public interface IBattleStartState
{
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

/// <summary>Tells who waits there, who goes and what it brings.</summary>
public abstract class BattleStartView<TState> : AutoView<TState> where TState : class, IBattleStartState
{
    [ViewPart] readonly ViewPanel dropsPanel;
    [ViewPart] readonly ViewPanel squadPanel;
    [ViewPart] readonly ViewPanel enemiesUnits;

    /// <summary>
    /// A subclass that overrides this must include base.Variables, as LocationMenuView does, or
    /// these three are lost to its layout.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("location_key", () => State.LocationKey, CoreConstants.Locations.START_LOCATION),
        this.Variable("survive_time", () => State.SurviveTime, int.MaxValue),
        this.Variable("description", () => State.Description, "LOCATION_Mission_1_1"),
    ];

    /// <summary>
    /// Start and Return are handed to the state; the view itself neither loads nor closes anything.
    /// </summary>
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
