using Engine.Widgets.Layout;
using Game.Domain.Teams;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Screens;
using Velmora.Numerics;

namespace Game.UI.Widgets.Heroes;

/// The heroes of a team, its free places and its power.
public sealed class HeroesSquadPanelWidget(bool showEditButton, string teamKey, bool isReplaceAction = false, Action? onStart = null) : StatefulWidget
{
    public bool ShowEditButton => showEditButton;

    public string TeamKey => teamKey;

    /// Whether a tap picks a hero to change places with another one.
    public bool IsReplaceAction => isReplaceAction;

    public Action? OnStart => onStart;

    /// Whether heroes are looked at by holding their cards, because a click leads to the team.
    public bool OpenGearOnHold { get; init; }

    public string BgEmptyItemsColorStyle { get; init; } = "Blue";
}

sealed class HeroesSquadPanelState : ViewState<HeroesSquadPanelWidget>, IHeroesSquadPanelState
{
    const float CardGap = 18;

    [Inject] readonly TeamsModel teams;

    public HeroesSquadPanelState() => HeroStatePanel = CreateChild(BuildSquad);

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroesSquadPanel;

    public BigDouble Power => Team.PowerRating;

    public IState HeroStatePanel { get; }

    TeamModel Team => teams.Get(Widget.TeamKey);

    RowWidget BuildSquad() => new(
    [
        .. Team.Heroes.Select(static hero => new HeroItemWidget(hero.Guid)),
        .. Team.Slots.Skip(Team.Heroes.Count).Select(static _ => new EmptyItemWidget()),
    ])
    {
        Gap = CardGap,
    };
}
