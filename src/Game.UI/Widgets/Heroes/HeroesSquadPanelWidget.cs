using Engine.Widgets.Layout;
using Game.Domain.Teams;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Screens;
using Velmora.Numerics;

namespace Game.UI.Widgets.Heroes;

/// The heroes of a team, its free places and its power.
public sealed class HeroesSquadPanelWidget(string teamKey) : StatefulWidget
{
    public string TeamKey => teamKey;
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
