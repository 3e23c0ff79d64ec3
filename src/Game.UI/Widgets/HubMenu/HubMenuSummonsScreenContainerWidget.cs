using Engine.Ecs;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.Summons;
using Game.UI.Flows.Hub;
using Game.UI.Flows.Screens;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Heroes;
using Velmora.Numerics;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The tab on which heroes are called: the box that they come in, and the packs that the player can buy.</summary>
[HubPage(CoreConstants.MainTabs.RADIO, Ground = HubPageGround.Blue)]
public sealed class HubMenuSummonsScreenContainerWidget : StatefulWidget;

sealed class HubMenuSummonsScreenContainerState : ViewState<HubMenuSummonsScreenContainerWidget>, IHubMenuSummonsScreenContainerState, ICloseable
{
    [Inject] readonly SummonsModel summons;
    [Inject] readonly World world;

    public HubMenuSummonsScreenContainerState()
    {
        HeaderState = CreateChild(BuildHeader);
        HeroesWishListPanelState = CreateChild(() => new HeroesWishListPanelWidget(Summon.Key, isReplaceAction: false, showEditButton: true));
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuSummonScreenContainer;

    public string SecondaryAnimKey => CoreConstants.Summons.SECONDARY_ANIM_KEY;

    public bool CanOpen => summons.NextSummon != null && !IsOpening;

    public bool IsOpening => summons.IsOpening;

    public bool IsAnimationToggled => summons.IsOpenAnimToggled;

    public bool IsOpened => summons.IsOpened;

    public IState HeaderState { get; }

    public IState HeroesWishListPanelState { get; }

    public BigDouble AvailableForPurchase => Summon.AvailableToPurchase;

    public BigDouble AvailableForPurchaseMultiple => MultipleCount;

    // While bought packs wait there is only the button that opens them, and the back key does the same.
    bool ICloseable.CanClose => IsOpening && !IsAnimationToggled;

    SummonModel Summon => summons.Get(CoreConstants.Summons.SUMMON_SINGLE);

    // A player who can't buy several packs sees how many could be bought at most.
    int MultipleCount => Summon.AvailableToPurchase > CoreConstants.Summons.MIN_PACK_SIZE ? Summon.AvailableToPurchase : CoreConstants.Summons.MAX_PACK_SIZE;

    public void PurchaseSingle() => Purchase(CoreConstants.Summons.MIN_PACK_SIZE);

    public void PurchaseMultiple() => Purchase(MultipleCount);

    public void StartOpeningAnimation() => summons.IsOpenAnimToggled = true;

    public void OpenDropChancesMenu() => world.InitiateFlow(new OpenSummonDropChancesMenuFlow());

    void ICloseable.Close() => StartOpeningAnimation();

    void Purchase(int count) => world.InitiateFlow(new PurchaseAndOpenSummonFlow(Summon.Key, count));

    Widget BuildHeader() => IsOpening ? new Empty() : CurrencyWidget.BuildRow(CoreConstants.Currencies.BOOSTERS);
}
