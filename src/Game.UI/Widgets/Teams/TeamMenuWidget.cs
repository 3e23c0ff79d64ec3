/*
 * Lets the player fill one team with heroes and, where the caller asks for it, start from here.
 * The state looks the team up by the widget's key and derives its power, readiness and free places
 * from it. The base class gets the offered heroes, their cards and their grid from the overrides.
 * Changes leave as commands or flows that carry the team's key; the state keeps no copy of the
 * team.
 */
using System.Numerics;
using Game.Domain.Heroes;
using Game.Domain.Teams;
using Game.UI.Flows.Heroes;
using Game.UI.Flows.Hub;
using Game.UI.Views.Teams;
using Game.UI.Widgets.Heroes;
using Velmora.Numerics;

namespace Game.UI.Widgets.Teams;

/// <summary>The screen on which the player chooses the heroes of a team.</summary>
public sealed class TeamMenuWidget : StatefulWidget
{
    /// <summary>Where the cards of heroes fly who are changing places.</summary>
    public static readonly Dictionary<string, Vector2> TargetsPosition = [];

    public TeamMenuWidget(string teamKey) => (TeamKey, Key) = (teamKey, GlobalKey);

    internal static GlobalKey<TeamMenuState> GlobalKey { get; } = new();

    public string TeamKey { get; }

    public Action? OnStart { get; init; }
}

sealed class TeamMenuState : HeroesExchangeState<TeamMenuWidget>, ITeamMenuState
{
    [Inject] readonly TeamsModel teams;
    [Inject] readonly SquadSlotsModel squadSlots;

    /// <summary>
    /// The panel gets the same team key as the cards, so both work on one team.
    /// </summary>
    public TeamMenuState() =>
        SquadPanelState = CreateChild(() => new HeroesSquadPanelWidget(showEditButton: false, Widget.TeamKey, isReplaceAction: true));

    public override WidgetViewReference View => UiConstants.Views.Teams.TeamMenu;

    public string TeamKey => Widget.TeamKey;

    public BigDouble TeamPower => Team.PowerRating;

    public bool TeamIsReady => Team.TeamIsComplete;

    public bool HasFreePlace => Team.HasFreePlace;

    public bool Notify => squadSlots.AnyLevelUpAvailable;

    /// <summary>
    /// The button depends only on whether OnStart was given, not on whether the team is complete;
    /// TeamIsReady tells that separately.
    /// </summary>
    public bool ShowStartButton => Widget.OnStart != null;

    public IState SquadPanelState { get; }

    protected override Dictionary<string, Vector2> Targets => TeamMenuWidget.TargetsPosition;

    /// <summary>
    /// Looked up on each access, so the properties follow whatever team the model holds under the
    /// key at that moment.
    /// </summary>
    TeamModel Team => teams.Get(Widget.TeamKey);

    public void EquipBest() => world.Execute(new EquipBestTeamCommand(Widget.TeamKey));

    public void UpgradeHeroes() => world.InitiateFlow(new PopAndSwitchTabFlow(CoreConstants.MainTabs.HEROES));

    public void Start() => Widget.OnStart?.Invoke();

    /// <summary>
    /// The team itself decides whom it accepts, so the offer can differ from team to team.
    /// </summary>
    protected override bool IsOffered(HeroModel hero) => Team.IsValidToAdd(hero);

    protected override Widget BuildGrid(IReadOnlyCollection<Widget> cards) => HeroesGrid.Group("GROUPING_UNLOCKED_HEROES", cards);

    protected override Widget BuildHero(HeroModel hero) =>
        HeroItemWidget.ForExchange(hero.Guid, HeroItemViewPositionRegistry, CheckReplaced, Widget.TeamKey);

    void CheckReplaced(string heroGuid) => world.InitiateFlow(new CheckSquadHeroesReplaceFlow(heroGuid, Widget.TeamKey));
}
