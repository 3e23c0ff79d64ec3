using Engine.Ecs;
using Engine.Widgets.Routes;
using Game.Domain.Teams;
using Game.UI.Flows.Heroes;
using Game.UI.Widgets.Heroes;

namespace Game.UI.Widgets.Locations;

/// <summary>A page or a card from which a team sets out into a battle.</summary>
abstract class BattleStartState<TWidget> : ViewState<TWidget>, ICloseable where TWidget : Widget
{
    [Inject] protected readonly World world;
    [Inject] protected readonly TeamsModel teams;

    protected BattleStartState() => SquadPanelState = CreateChild(BuildSquad);

    public IState SquadPanelState { get; }

    protected abstract string TeamKey { get; }

    /// <summary>Whether the heroes' screens lead into the battle too.</summary>
    protected virtual bool StartsFromHeroes => true;

    /// <summary>Whether a click on a hero's card leads to the team, and holding the card leads to the hero's screen.</summary>
    protected virtual bool OpenGearOnHold => false;

    protected TeamModel Team => teams.Get(TeamKey);

    /// <summary>A team without anybody is put together first, if the player may do that.</summary>
    public void Start()
    {
        if (Team.TeamIsComplete || !Team.CanEdit)
            StartBattle();
        else
            OpenTeamMenu();
    }

    public void OpenTeamMenu() => world.InitiateFlow(new OpenTeamMenuFlow(TeamKey, StartBattle));

    public abstract void Return();

    void ICloseable.Close() => Return();

    protected abstract void StartBattle();

    HeroesSquadPanelWidget BuildSquad() => new(showEditButton: true, TeamKey, onStart: StartsFromHeroes ? StartBattle : null)
    {
        OpenGearOnHold = OpenGearOnHold,
        BgEmptyItemsColorStyle = CoreConstants.ColorStyles.GRAY,
        ViewReference = UiConstants.Views.Heroes.HeroesSquadPanelCompact,
    };
}
