/*
 * Runs the page where the player turns through today's special order bosses and starts a fight.
 * The computed list of available orders and the selected index are the base: OrderAt and BossAt
 * derive the previous, current and next boss from them, and the properties read through those two.
 * Reactions set up in InitState keep the shared 3D stage in step with the selection and remember
 * which boss was last seen uncovered. StartBattle compares against that memory before it checks
 * the price and enters the location.
 */
using Engine.Cameras;
using Engine.Canvas;
using Engine.Ecs;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Game.Domain.AdOffers;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.SpecialOrders;
using Game.Domain.Units;
using Game.ECS.Events;
using Game.ECS.Systems.Units;
using Game.UI.Flows.Hub;
using Game.UI.Flows.Scenes;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.Locations;
using Game.UI.Widgets.Skills;
using Velmora.Numerics;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The bosses of the day, one at a time.</summary>
[HubPage(CoreConstants.SecondaryTabs.SPECIAL_ORDERS, Ground = HubPageGround.Blue)]
public sealed class HubMenuSpecialOrdersWidget : StatefulWidget;

sealed class HubMenuSpecialOrdersState : BattleStartState<HubMenuSpecialOrdersWidget>, IHubMenuSpecialOrdersState
{
    const float SkillGap = 18;

    [Inject] readonly LocationsModel locations;
    [Inject] readonly UnitsModel units;
    [Inject] readonly SpecialOrdersModel specialOrders;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly RaidBossStageSystem stage;
    [Inject] readonly EventChannel<AlertNotificationEvent> toasts;

    /// <summary>
    /// May point past the end after the list shrinks, so read it through OrderAt, which limits it.
    /// </summary>
    readonly Atom<int> selectedIndex = new(0);
    readonly Computed<SpecialOrderModel[]> orders;

    // The boss whom the player last saw here. Another page may lie over this one when the day ends.
    string seenBossKey = "";

    public HubMenuSpecialOrdersState()
    {
        orders = new(StateLifetime, FindOrders);
        DropsState = CreateChild(static () => ModeRewards.OfSpecialOrders(UiConstants.Views.Drops.DropPlaceHolderBigger, Alignment.Centre));
        SkillPanelState = CreateChild(BuildSkills);
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuSpecialOrdersContainer;

    public bool HasOrders => orders.Value.Length > 0;

    public string PreviousBossKey => BossAt(-1)?.Key ?? "";

    public string PreviousBossRarity => RarityOf(BossAt(-1));

    public string BossKey => BossAt(0)?.Key ?? "";

    public string BossSpawn => BossAt(0)?.Spawn ?? "";

    public string BossRarity => RarityOf(BossAt(0));

    public string NextBossKey => BossAt(1)?.Key ?? "";

    public string NextBossRarity => RarityOf(BossAt(1));

    public string LocationKey => OrderAt(0)?.LocationKey ?? "";

    /// <summary>
    /// Zero without an order; otherwise the timer of the order's location with its fraction
    /// dropped.
    /// </summary>
    public int FightTime => OrderAt(0) is { } order ? (int)locations.Get(order.LocationKey).LevelTimer : 0;

    public int RefreshCooldown => specialOrders.SecondsToRefresh ?? 0;

    /// <summary>
    /// Rounds to the nearest whole number, and halves go to the even side, so 2.5 gives 2.
    /// </summary>
    public int AmountBossTickets => (int)Math.Round(Tickets.ToDoubleUnsafe());

    /// <summary>
    /// A cost becomes its amount followed by its currency key as [i:key], and several costs are
    /// joined with spaces. Without an order the text is empty.
    /// </summary>
    public string FightPrice => string.Join(' ', Costs.Select(static cost => $"{BigString.ToString(cost.Value)} [i:{cost.Key}]"));

    public bool CanChangeBoss => orders.Value.Length > 1;

    /// <summary>
    /// Follows the tickets in hand and not the neighbouring boss, as NotifyNext does too.
    /// </summary>
    public bool NotifyPrevious => HasTickets;

    public bool NotifyNext => HasTickets;

    public bool CanFight => OrderAt(0) is { CanBeFought: true };

    // The advertisement brings a ticket, which helps only where nothing else is missing.
    public bool ShowAdOffer =>
        (from cost in Costs where !currencies.Get(cost.Key).IsEnough(cost.Value) select cost.Key).SequenceEqual([CoreConstants.Currencies.BOSS_TICKET]);

    public Camera? StageCamera => stage.Camera;

    public IState DropsState { get; }

    public IState SkillPanelState { get; }

    protected override string TeamKey => CoreConstants.Teams.SPECIAL_ORDER_TEAM;

    protected override bool StartsFromHeroes => CanFight;

    /// <summary>
    /// More than one route on the root navigator means that another screen lies over this page.
    /// </summary>
    static bool IsCovered => App.Current.RootNavigatorKey.CurrentState is { RouteCount: > 1 };

    /// <summary>
    /// Empty when there is no order. The ad offer then stays hidden, because an empty list of
    /// missing currencies does not equal the list that holds just the boss ticket.
    /// </summary>
    IEnumerable<KeyValuePair<string, BigDouble>> Costs => OrderAt(0) is { } order ? order.FightPrice : [];

    BigDouble Tickets => currencies.Get(CoreConstants.Currencies.BOSS_TICKET).Amount;

    bool HasTickets => Tickets > 0;

    public void SelectNextBoss() => Turn(1);

    public void SelectPreviousBoss() => Turn(-1);

    public override void Return() => world.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.MISSIONS));

    public void WatchAdAndCollect()
    {
        // The reward is configured before the offer opens, and both calls must use the same offer
        // key.
        world.Execute(new ConfigureAdOfferRewardCommand(CoreConstants.AdOffers.SPECIAL_ORDERS_ATTEMPTS));
        world.InitiateFlow(new OpenAdOfferFlow(CoreConstants.AdOffers.SPECIAL_ORDERS_ATTEMPTS));
    }

    public void OpenBosses() => world.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.BOSSES));

    protected override void InitState()
    {
        // The three keys are watched as one tuple, so a change in a neighbour alone also updates
        // the stage. When the last order goes, the keys turn empty and the stage is left.
        Reaction.OnChange(StateLifetime, () => (BossKey, PreviousBossKey, NextBossKey), bosses =>
        {
            if (HasOrders)
                stage.Show(this, bosses.BossKey, bosses.PreviousBossKey, bosses.NextBossKey);
            else
                stage.Leave(this);
        });
        // While the page is covered the watched value is null, and the old key is kept. Say boss A
        // is seen, the team screen opens and the day brings boss B: seenBossKey stays A, which is
        // how StartBattle notices the change.
        Reaction.OnChange(StateLifetime, () => IsCovered ? null : BossKey, seen => seenBossKey = seen ?? seenBossKey);
    }

    /// <summary>
    /// The stage is injected and outlives this page, so the page has to give it up when it goes.
    /// </summary>
    protected override void Dispose() => stage.Leave(this);

    /// <summary>
    /// A missing boss reads as Common, so the view gets a valid rarity name even when there are no
    /// orders.
    /// </summary>
    static string RarityOf(UnitModel? boss) => (boss?.Rarity ?? UnitRarity.Common).ToString();

    SpecialOrderModel[] FindOrders() => [.. specialOrders.Values.Where(static order => order.AvailableForSelection)];

    // A new day may bring fewer orders while the player looks at them.
    SpecialOrderModel? OrderAt(int step)
    {
        var count = orders.Value.Length;
        // The index is limited first, then the step wraps round; adding count keeps a step of -1
        // from going negative. With three orders at index 0, a step of -1 gives (0 - 1 + 3) % 3 =
        // 2. If the index is 4 and two orders remain, it counts as 1, and a step of 1 gives (1 + 1
        // + 2) % 2 = 0. With a single order, previous and next are that same order.
        return count == 0 ? null : orders.Value[(Math.Min(selectedIndex.Value, count - 1) + step + count) % count];
    }

    UnitModel? BossAt(int step) => OrderAt(step) is { } order ? units.Get(order.BossKey) : null;

    void Turn(int step)
    {
        // Stores the position of the order found, not index plus step, so the new index is already
        // wrapped and within the list. With one order or none there is nothing to turn to.
        if (CanChangeBoss)
            selectedIndex.Value = Array.IndexOf(orders.Value, OrderAt(step));
    }

    // The screen of the team can be left open until the tickets are gone, or until another boss has come.
    protected override void StartBattle()
    {
        // This test must come first, or the player would fight a boss they did not choose. It also
        // catches the case where no orders are left, since the empty key differs from the one
        // seen. Next comes the price: with 3 needed and 1 owned, the toast reports 2 missing. Only
        // then is the location entered.
        if (BossKey != seenBossKey)
            world.InitiateFlow(new PopAndSwitchTabFlow(CoreConstants.SecondaryTabs.SPECIAL_ORDERS));
        else if (OrderAt(0) is not { } order)
            return;
        else if (order.FightAvailability is { NotEnoughCurrencyKey: { } currency, NotEnoughCurrencyAmount: var price })
            toasts.NextFrame(AlertNotificationEvent.Missing(currency, price - currencies.Get(currency).Amount));
        else
            world.InitiateFlow(new RequestEnterLocationFlow(order.LocationKey));
    }

    /// <summary>
    /// Without an order the row is built from an empty list, so the panel simply has no skills.
    /// </summary>
    RowWidget BuildSkills() => new(OrderAt(0)?.BossSkillsKeys.Select(static skill => new SkillRaidBossItemWidget(skill)) ?? [])
    {
        Align = Alignment.Centre,
        Gap = SkillGap,
        Fills = true,
    };
}
