using Velmora.Numerics;

namespace Game.UI.Views.HubMenu;

/// <summary>Nothing in this game uses it. What <see cref="HubMenuMissionContainerView"/> would show.</summary>
public interface IHubMenuMissionContainerState
{
    string LocationKey { get; }

    /// <summary>The street where the mission is fought.</summary>
    string TemplateKey { get; }

    int Stage { get; }

    int Mission { get; }

    BigDouble Power { get; }

    string Description { get; }

    IState DropsState { get; }

    IState TeamState { get; }

    void Start();

    void OpenTeamMenu();

    void Return();
}

/// <summary>Nothing in this game uses it. A mission on a page of its own. The game shows missions with a <see cref="Locations.LocationMenuView"/>.</summary>
public sealed class HubMenuMissionContainerView : AutoView<IHubMenuMissionContainerState>
{
    [ViewPart] readonly ViewPanel dropsPanel;
    [ViewPart] readonly ViewPanel teamPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("location_key", () => State.LocationKey, "Mission_1_1"),
        this.Variable("template_key", () => State.TemplateKey, "Lantern Street"),
        this.Variable("stage", () => State.Stage, 1),
        this.Variable("mission", () => State.Mission, 1),
        this.Variable("power", () => State.Power, 480),
        this.Variable("description", () => State.Description, "LOCATION_Mission_1_1"),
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
        teamPanel.Render(State.TeamState);
    }
}
