/*
 * Shows the wish list of one summon as a row: the chosen heroes, the free places, and a last item
 * that counts them. Depending on IsReplaceAction, a tap on a hero either starts the check for an
 * exchange or opens the hero's gear. The summon is looked up by its key on each read, and changes
 * are left to the flows that Edit and CheckReplaced start.
 */
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Heroes;
using Game.Domain.Summons;
using Game.UI.Flows.Heroes;
using Game.UI.Scripts;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Screens;

namespace Game.UI.Widgets.Heroes;

/// <summary>The heroes whom the player hopes to draw from a summon.</summary>
public sealed class HeroesWishListPanelWidget : StatefulWidget
{
    public HeroesWishListPanelWidget(string summonKey, bool isReplaceAction, bool showEditButton) =>
        (SummonKey, IsReplaceAction, ShowEditButton, Key) = (summonKey, isReplaceAction, showEditButton, GlobalKey);

    /// <summary>
    /// Shared by the panels of all summons; through it the state and its card positions can be
    /// reached from elsewhere.
    /// </summary>
    internal static GlobalKey<HeroesWishListPanelState> GlobalKey { get; } = new();

    public string SummonKey { get; }

    /// <summary>Whether a tap picks a hero to change places with another one.</summary>
    public bool IsReplaceAction { get; }

    public bool ShowEditButton { get; }
}

sealed class HeroesWishListPanelState : ViewState<HeroesWishListPanelWidget>, IHeroesWishListPanelState
{
    [Inject] readonly SummonsModel summons;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly World world;

    public HeroesWishListPanelState() => HeroesState = CreateChild(BuildWishListed);

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroesWishListPanel;

    /// <summary>Where the cards are that can change places.</summary>
    public IViewPositionRegistry HeroItemViewPositionRegistry { get; } = new ViewPositionRegistry();

    /// <summary>
    /// There must be more unlocked heroes than places, or there would be no one to choose between:
    /// 5 places need at least 6 heroes.
    /// </summary>
    public bool CanEdit => Summon.WishSlots.Count < heroes.UnlockedValues.Length;

    public bool ShowEditButton => Widget.ShowEditButton;

    public IState HeroesState { get; }

    SummonModel Summon => summons.Get(Widget.SummonKey);

    public void Edit() => world.InitiateFlow(new OpenSummonWishListMenuFlow(Summon.Key));

    /// <summary>
    /// With 3 heroes and 5 places the row has 6 items: 3 cards, 2 empty places and the counter. The
    /// counter comes last even when the places are full, and an empty list still shows its free
    /// places.
    /// </summary>
    RowWidget BuildWishListed() => new(
    [
        .. Summon.Heroes.Select(BuildHeroItem),
        .. Summon.WishSlots.Skip(Summon.Heroes.Count).Select(static _ => new EmptyItemWidget { BgColorStyle = CoreConstants.ColorStyles.GRAY }),
        new EmptyItemWidget
        {
            ValueFirst = Summon.Heroes.Count,
            ValueSecond = Summon.MaxSizeWishSlots,
            BgColorStyle = CoreConstants.ColorStyles.GRAY,
            ViewReference = UiConstants.Views.EmptySummonWishListItem,
        },
    ])
    {
        Gap = HeroItemWidget.GAP,
    };

    /// <summary>
    /// Both kinds of card look the same in the row but differ in what a tap does; only those for an
    /// exchange enter their positions in the registry.
    /// </summary>
    HeroItemWidget BuildHeroItem(HeroModel hero) => Widget.IsReplaceAction
        ? HeroItemWidget.ForExchange(hero.Guid, HeroItemViewPositionRegistry, CheckReplaced)
        : new HeroItemWidget(hero.Guid) { Key = Key.Of(hero.Guid), OnSelect = () => world.OpenHeroGear(hero.Guid) };

    void CheckReplaced(string heroGuid) => world.InitiateFlow(new CheckWishListedHeroesReplaceFlow(heroGuid, Summon.Key));
}
