using Velmora.Numerics;

namespace Game.UI.Views.Teams;

public interface ITeamMenuState
{
    BigDouble TeamPower { get; }

    bool TeamIsReady { get; }

    bool HasFreePlace { get; }

    bool Notify { get; }

    bool ShowStartButton { get; }

    IState HeroesCollectionState { get; }

    IState SquadPanelState { get; }

    void EquipBest();

    void UpgradeHeroes();

    void Start();
}

public sealed class TeamMenuView : AutoView<ITeamMenuState>
{
    [ViewPart] readonly ViewPanel heroesCollectionPanel;
    [ViewPart] readonly ViewPanel heroesSquadPanelView;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("team_is_ready", () => State.TeamIsReady, true),
        this.Variable("team_power", () => State.TeamPower, 2290),
        this.Variable("has_free_place", () => State.HasFreePlace),
        this.Variable("notify", () => State.Notify),
        this.Variable("show_start_button", () => State.ShowStartButton, true),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("equip_best", () => State.EquipBest()),
        this.Event("upgrade_heroes", () => State.UpgradeHeroes()),
        this.Event("start", () => State.Start()),
    ];

    protected override void Render()
    {
        base.Render();
        heroesCollectionPanel.Render(State.HeroesCollectionState);
        heroesSquadPanelView.Render(State.SquadPanelState);
    }
}
