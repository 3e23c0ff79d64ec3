/*
 * Shows a team as a row of hero cards, filled up with empty places, together with its power and
 * the means to edit it. BuildHeroItem decides what a card does: in replace mode a tap starts the
 * check for an exchange, otherwise it opens the hero's gear, or, with OpenGearOnHold, a hold opens
 * the gear and a click edits the team. The team is looked up by its key on each read, so nothing
 * about it is stored here.
 */
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Heroes;
using Game.Domain.Teams;
using Game.UI.Flows.Heroes;
using Game.UI.Scripts;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Screens;
using Velmora.Numerics;

namespace Game.UI.Widgets.Heroes;

/// <summary>The heroes of a team, its free places and its power.</summary>
public sealed class HeroesSquadPanelWidget : StatefulWidget
{
    public HeroesSquadPanelWidget(bool showEditButton, string teamKey, bool isReplaceAction = false, Action? onStart = null)
    {
        (ShowEditButton, TeamKey, IsReplaceAction, OnStart) = (showEditButton, teamKey, isReplaceAction, onStart);
        // The same key for each panel, so that its state, and with it the positions of the cards,
        // can be reached without a reference to the widget.
        Key = GlobalKey;
    }

    internal static GlobalKey<HeroesSquadPanelState> GlobalKey { get; } = new();

    public bool ShowEditButton { get; }

    public string TeamKey { get; }

    /// <summary>Whether a tap picks a hero to change places with another one.</summary>
    public bool IsReplaceAction { get; }

    public Action? OnStart { get; }

    /// <summary>Whether heroes are looked at by holding their cards, because a click leads to the team.</summary>
    public bool OpenGearOnHold { get; init; }

    public string BgEmptyItemsColorStyle { get; init; } = CoreConstants.ColorStyles.BLUE;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Heroes.HeroesSquadPanel;
}

sealed class HeroesSquadPanelState : ViewState<HeroesSquadPanelWidget>, IHeroesSquadPanelState
{
    [Inject] readonly TeamsModel teams;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly World world;

    public HeroesSquadPanelState() => HeroStatePanel = CreateChild(BuildSquad);

    public override WidgetViewReference View => Widget.ViewReference;

    /// <summary>Where the cards are that can change places.</summary>
    public IViewPositionRegistry HeroItemViewPositionRegistry { get; } = new ViewPositionRegistry();

    /// <summary>
    /// Editing makes sense only with somebody to swap in: with 5 places and 5 unlocked heroes this
    /// is false, with 6 it depends on whether one of them may join the team.
    /// </summary>
    public bool CanEdit => Team.CanEdit && heroes.UnlockedValues.Length > Team.Slots.Count && Array.Exists(heroes.UnlockedValues, Team.IsValidToAdd);

    public bool ShowEditButton => Widget.ShowEditButton;

    public BigDouble Power => Team.PowerRating;

    public IState HeroStatePanel { get; }

    public bool IsEmpty => Team.Heroes.Count == 0;

    public int Places => Team.Slots.Count;

    TeamModel Team => teams.Get(Widget.TeamKey);

    /// <summary>
    /// A click on a card can lead here too, not only the edit button, so the team is asked again.
    /// </summary>
    public void Edit()
    {
        if (Team.CanEdit)
            world.InitiateFlow(new OpenTeamMenuFlow(Team.Key, Widget.OnStart));
    }

    /// <summary>
    /// A team without heroes gets no row at all, not even empty places; the view can tell by
    /// IsEmpty. With 3 heroes and 5 slots the row has 3 cards and 2 empty places.
    /// </summary>
    Widget BuildSquad() => IsEmpty ? new Empty() : new RowWidget(
    [
        .. Team.Heroes.Select(BuildHeroItem),
        .. Team.Slots.Skip(Team.Heroes.Count).Select(_ => new EmptyItemWidget { BgColorStyle = Widget.BgEmptyItemsColorStyle }),
    ])
    {
        Gap = HeroItemWidget.GAP,
    };

    Widget BuildHeroItem(HeroModel hero)
    {
        // Cards for an exchange enter their positions in the registry, and the team's key goes
        // along with them. The ordinary cards below do neither.
        if (Widget.IsReplaceAction)
            return HeroItemWidget.ForExchange(hero.Guid, HeroItemViewPositionRegistry, CheckReplaced, Team.Key);
        // Ties the card to the hero and not to the place in the row, so that it stays the hero's
        // own when the order changes.
        var key = Key.Of(hero.Guid);
        void OpenGear() => world.OpenHeroGear(hero.Guid);
        return Widget.OpenGearOnHold
            ? new HeroItemHoldWrapperWidget(new HeroItemWidget(hero.Guid)) { Key = key, OnHold = OpenGear, OnClick = Edit }
            : new HeroItemWidget(hero.Guid) { Key = key, OnSelect = OpenGear };
    }

    void CheckReplaced(string heroGuid) => world.InitiateFlow(new CheckSquadHeroesReplaceFlow(heroGuid, Team.Key));
}
