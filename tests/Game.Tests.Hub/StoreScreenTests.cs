/*
 * Drives the store tab by tapping prices and buttons, then checks balances, cards and logged
 * errors. The constructor starts a game and opens the store, so each test begins on that page.
 * Tests that change a config or the billing restart the game and call `OpenStore` again, since
 * content and SDKs are taken up at a start. Goods arrive through a queue of drops that
 * `TakeRewards` empties before a balance is compared. A test that provokes errors must clear them,
 * or `Dispose` fails it.
 */
using Engine.Canvas;
using Engine.Reactive;
using Game.Domain;
using Game.Domain.AdOffers;
using Game.Domain.Data;
using Game.Domain.MainTabs;
using Game.Domain.RewardsPasses;
using Game.Domain.Store;
using Game.UI.Flows.Hub;
using Game.UI.Views.Store;
using Velmora;
using Velmora.DropSystem;
using Velmora.ExpressionParser;
using Velmora.Purchasing;

namespace Game.Tests.Hub;

/// <summary>The store as the player uses it, with the mouse.</summary>
public sealed class StoreScreenTests : IDisposable
{
    const string SmallGems = "$1.99";
    const string Hint = "You need 40 more [i:Gems]";

    readonly WholeGame game;
    /// <summary>
    /// Null means local billing. The lambda in the constructor reads this field each time it is
    /// called, so a test sets it first and restarts afterwards.
    /// </summary>
    LateStore? lateStore;

    public StoreScreenTests()
    {
        game = new(preset: "middle", sdks: host => lateStore == null ? Sdks.Local(host) : Sdks.Local(host) with { Billing = lateStore });
        OpenStore();
    }

    bool HasRewards => !game.Get<GameData>().Drops.IsEmpty;

    Element[] Gifts => [.. game.Shown().Where(static element => element.Get<StoreGiftItemView>() != null)];

    /// <summary>
    /// Evaluates the formula `paid_user` against the shared context, so the test sees what content
    /// formulas see: 0 before a completed purchase and 1 after it.
    /// </summary>
    int PaidUser => new FormulaInt("paid_user").Calc(new FormulaContext<int>(Lifetime.Eternal, game.Get<AppSharedFormulaContext>()));

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Whoever_pays_gets_the_goods_and_whoever_has_too_little_is_told()
    {
        // 60 gems pay for the card at 50 once and leave 10. The second attempt is therefore 40
        // short, which is the number in `Hint`.
        game.Have("Gems", 60);
        var bucks = game.Balance("Bucks");
        game.Tap("50");
        TakeRewards();
        Assert.Equal(10, game.Balance("Gems"));
        Assert.True(game.Balance("Bucks") > bucks);

        game.Tap("50");
        game.RunUntil(() => game.Sees(Hint), seconds: 2);
        Assert.Equal(10, game.Balance("Gems"));
    }

    [Fact]
    public void Only_a_completed_purchase_makes_a_customer_and_ends_the_bonus_of_the_first_one()
    {
        game.Have("Gems", 0);
        game.Tap(SmallGems);
        game.Tap("Cancel");
        game.Run(1);
        Assert.Equal((0, 0), (game.Balance("Gems"), PaidUser));

        // The first purchase brings 200 and the second only 100 more, making 300, so the
        // first-time bonus is not granted again. The cancelled attempt above must not have used it
        // up.
        foreach (var expected in (int[])[200, 300])
        {
            game.Tap(SmallGems);
            game.Tap("Purchase");
            TakeRewards();
            Assert.Equal((expected, 1), (game.Balance("Gems"), PaidUser));
        }
    }

    [Fact]
    public void What_the_player_keeps_is_sold_once()
    {
        // Makes the smallest gem pack a permanent product. The restart loads the changed row, and
        // the store must then be opened again.
        game.ChangeContent("Configs/main/purchases.txt", "ios_id: \"gems_1\"\ntype: \"Consumable\"", "ios_id: \"gems_1\"\ntype: \"NonConsumable\"");
        game.Restart();
        OpenStore();
        game.Tap(SmallGems);
        game.Tap("Purchase");
        TakeRewards();
        // The bought card is gone while its neighbour stays, so an empty store would not pass. The
        // same check after a restart shows that the ownership was saved.
        Assert.Equal((false, true), (game.Sees(SmallGems), game.Sees("$4.99")));

        game.Restart();
        OpenStore();
        Assert.Equal((false, true), (game.Sees(SmallGems), game.Sees("$4.99")));
    }

    [Fact]
    public void All_gifts_are_in_sight_and_taken_once_and_until_the_next_ones_an_advertisement_brings_something()
    {
        // Starting from zero makes the balances equal to what the gifts bring: 5 gems and 1
        // booster.
        game.Have("Gems", 0);
        game.Have("Boosters", 0);
        TakeGifts();
        Assert.Equal((5, 1, false), (game.Balance("Gems"), game.Balance("Boosters"), game.Get<StoreGiftsModel>().HasReadyGifts));

        game.RunUntil(() => game.Sees("Watch"));
        var root = game.Get<IUserDataService>().Root;
        // The version must stay the same over 60 frames, so a page that just waits with its
        // advertisement offer commits nothing to the user data.
        var version = root.TransactionVersion;
        Assert.True(game.CalmsDown(frames: 60));
        Assert.Equal(version, root.TransactionVersion);
        game.Tap("Watch");
        // Leaves the advertisement time to end before its reward can be collected. It adds one
        // booster to the one from the gifts, giving 2.
        game.Run(6);
        game.Tap("Collect");
        TakeRewards();
        Assert.Equal((2, false), (game.Balance("Boosters"), game.Sees("Watch")));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Every_gift_that_is_not_ready_shows_and_brings_what_an_advertisement_offers_whatever_that_is(int gift)
    {
        TakeGifts();
        var before = game.Balance("Bucks");
        // Swaps the offer for a reward that differs from both gifts, so the number 77 on a card
        // can only come from the offer. The next frame lets the cards follow.
        game.Get<AdOffersModel>().Get(CoreConstants.AdOffers.IN_APP_BOOSTERS).Rewards = [Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Bucks", 77)];
        game.RunFrames(1);
        Assert.All(Gifts, card => Assert.Equal((true, true), (Reads(card, "77"), Reads(card, "Watch"))));
        game.Click(Gifts[gift]);
        game.Run(6);
        game.Tap("Collect");
        TakeRewards();
        Assert.Equal(before + 77, game.Balance("Bucks"));
        // With the offer used, the cards show their own gifts again: 5 on the first and 1 on the
        // second.
        Assert.Equal((true, true), (Reads(Gifts[0], "5"), Reads(Gifts[1], "1")));
    }

    [Fact]
    public void Pass_cards_are_sold_as_long_as_they_bring_something()
    {
        game.Have("Pass_Card", 400);
        Assert.True(HasPassCards());
        // Collecting the pass's rewards leaves nothing for a card to bring, so the category must
        // vanish from the available items, although the balance of cards was just raised.
        game.Execute(new CollectRewardPassCommand(CoreConstants.RewardsPass.SPECIAL_QUESTS_REWARDS));
        Assert.False(HasPassCards());

        bool HasPassCards() => game.Get<StoreItemsModel>().AvailableValues.Any(static item => item.Category == CoreConstants.StoreCategories.PASS_CARD);
    }

    [Fact]
    public void A_faulty_row_costs_only_its_own_card()
    {
        game.ChangeContent("Configs/main/store_items.txt", "category: \"Bucks\"", "category: \"Toys\"");
        game.Restart();
        OpenStore();
        Assert.True(game.Sees("$19.99"));
        Assert.Contains("The store has no place for the category Toys", game.Errors);
        // The error was expected and checked; left in the list it would fail `Dispose`.
        game.Errors.Clear();
    }

    /// <summary>
    /// The first case keeps the currency without a price and is reported with its place in the
    /// config. The second drops both lines and is reported when the card is built.
    /// </summary>
    [Theory]
    [InlineData("price_currency: \"Gems\"", "content/Configs/main/store_currency_items.txt(35): 'Bucks_2' has a price_currency but no price")]
    [InlineData("", "The card 'Bucks_2' is left out: the StoreCurrencyItemDef 'Bucks_2' has no price")]
    public void What_has_no_price_is_not_on_sale(string price, string fault)
    {
        // Proves that the card was on sale before the change; otherwise its absence later would
        // say nothing.
        Assert.True(game.Sees("50"));
        game.ChangeContent("Configs/main/store_currency_items.txt", "key: \"Bucks_2\"\nprice_currency: \"Gems\"\nprice: 50", $"key: \"Bucks_2\"\n{price}");
        game.Restart();
        OpenStore();
        // The neighbours at 20 and 150 remain, so the faulty row takes no other card with it.
        Assert.Equal((true, false, true), (game.Sees("20"), game.Sees("50"), game.Sees("150")));
        Assert.Contains(fault, game.Errors);
        Assert.All(game.Errors, error => Assert.Contains("Bucks_2", error));
        game.Errors.Clear();
    }

    [Fact]
    public void Until_the_store_has_prices_nothing_is_sold()
    {
        lateStore = new LateStore();
        game.Restart();
        OpenStore();
        game.Tap("...");
        game.RunUntil(() => game.Reads(CoreConstants.AlertNotifications.PURCHASE_FAILED), seconds: 2);
        // The same page, without being reopened, must replace its placeholders with prices once
        // the billing reports in.
        lateStore.Open();
        game.Run(0.1f);
        Assert.True(game.Sees(SmallGems));
    }

    bool Reads(Element card, string text) => game.Shown(card).OfType<Text>().Any(shown => shown.Content.ToString() == text);

    // Impatiently.
    void TakeGifts()
    {
        // The gift cards fall back on this offer, so it has to be active before the gifts are used
        // up.
        game.RunUntil(() => game.Get<AdOffersModel>().Get(CoreConstants.AdOffers.IN_APP_BOOSTERS).IsActive);
        // Ends when no `Free` is left on screen. Both clicks hit the same place before a frame is
        // run for the rewards, so the second must not claim the gift again.
        while (game.Host.FindOnScreen("Free") is { } free)
        {
            game.Click(free);
            game.Click(free);
            TakeRewards();
        }
    }

    void OpenStore()
    {
        // Unlocking may start a flow of its own, so the switch waits until none is executing. The
        // text awaited below belongs to the store page and shows that it has arrived.
        game.Execute(new UnlockMainTabCommand("Locked"));
        game.RunUntil(static () => App.ExecutingFlow == null);
        game.World.InitiateFlow(new SwitchTabFlow("Locked"));
        game.RunUntil(() => game.Reads("STORE_NO_REAL_MONEY"));
        game.Run(1);
    }

    void TakeRewards()
    {
        game.Tap("Continue");
        // Waits for the queue as well as the flow, since further drops may still be pending when
        // one flow ends.
        game.RunUntil(() => App.ExecutingFlow == null && !HasRewards);
        game.Run(0.5f);
    }

    /// <summary>A store that the network keeps waiting.</summary>
    sealed class LateStore : IBillingSdk
    {
        /// <summary>
        /// Set by `Initialize`, which must run before `Open`; until then there is nobody to notify.
        /// </summary>
        IStoreListener listener = null!;

        public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

        public bool IsAsking => false;

        public (string Code, string? Message) LastError => ("", null);

        public void Initialize(IReadOnlyList<PurchaseDef> products, IStoreListener listener) => this.listener = listener;

        public void Open()
        {
            // The products are set before the listener is told, so that it finds them when it
            // reads the list in answer.
            Products = [new StoreProduct("Gems_1", "gems_1", PurchaseDef.ProductType.Consumable, true, "USD", 1.99m, SmallGems)];
            listener.OnInitialized();
        }

        public void InitiatePurchase(string id) { }

        public void Confirm(string id) { }

        public void Restore(Action<bool> done) => done(true);

        public bool IsSubscribed(string id) => false;
    }
}
