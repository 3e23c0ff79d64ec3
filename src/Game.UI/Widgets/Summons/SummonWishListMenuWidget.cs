/*
 * Lets the player swap heroes in and out of the wish list of one summon. The state supplies what
 * its base class asks for: which heroes are offered, how their cards are built and what grid they
 * lie in. A replacement asked for by a card starts a flow with the hero's guid and the summon's
 * key, so this code changes no list itself.
 */
using System.Numerics;
using Engine.Widgets.Routes;
using Game.Domain.Heroes;
using Game.Domain.Summons;
using Game.UI.Flows.Heroes;
using Game.UI.Views.Summons;
using Game.UI.Widgets.Heroes;

namespace Game.UI.Widgets.Summons;

/// <summary>The screen on which the player chooses the heroes that they hope to draw from a summon.</summary>
public sealed class SummonWishListMenuWidget : StatefulWidget
{
    /// <summary>Where the cards of heroes fly who are changing places.</summary>
    public static readonly Dictionary<string, Vector2> TargetsPosition = [];

    /// <summary>
    /// All instances take the one static key, so the key doesn't tell menus of different summons
    /// apart.
    /// </summary>
    public SummonWishListMenuWidget(string summonKey) => (SummonKey, Key) = (summonKey, GlobalKey);

    internal static GlobalKey<SummonWishListMenuState> GlobalKey { get; } = new();

    public string SummonKey { get; }

    public Action? OnClose { get; init; }
}

sealed class SummonWishListMenuState : HeroesExchangeState<SummonWishListMenuWidget>, ISummonWishListMenuState, ICloseable
{
    [Inject] readonly SummonItemsModel summonItems;

    /// <summary>
    /// Widget is read inside the lambda, so its key is needed only when the panel is built.
    /// </summary>
    public SummonWishListMenuState() =>
        WishListPanelState = CreateChild(() => new HeroesWishListPanelWidget(Widget.SummonKey, isReplaceAction: true, showEditButton: false));

    public override WidgetViewReference View => UiConstants.Views.Summons.SummonWishListMenu;

    public IState WishListPanelState { get; }

    public int CallsUntilWishes => summonItems.PacksUntilWishes;

    protected override Dictionary<string, Vector2> Targets => SummonWishListMenuWidget.TargetsPosition;

    public void Complete() => Widget.OnClose?.Invoke();

    /// <summary>
    /// Closing from outside and completing both end in OnClose; without a callback neither does
    /// anything.
    /// </summary>
    void ICloseable.Close() => Complete();

    /// <summary>
    /// Heroes already wished for are left out.
    /// </summary>
    protected override bool IsOffered(HeroModel hero) => !hero.IsWishlisted;

    protected override Widget BuildGrid(IReadOnlyCollection<Widget> cards) => HeroesGrid.Build(cards);

    protected override Widget BuildHero(HeroModel hero) => HeroItemWidget.ForExchange(hero.Guid, HeroItemViewPositionRegistry, CheckReplaced);

    void CheckReplaced(string heroGuid) => world.InitiateFlow(new CheckWishListedHeroesReplaceFlow(heroGuid, Widget.SummonKey));
}
