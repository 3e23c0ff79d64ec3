/*
 * Covers buying currency, collecting a timed gift and showing the cards that lead to both. The
 * store_items rows are the cards, and each points by key to its goods in one of the other two
 * tables. Purchases and gifts pay out through drops, so the tests open those before they read a
 * balance.
 */
using Game.Domain.Store;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Store;

public sealed class StoreTests : IDisposable
{
    /// <summary>
    /// The card Lost points to a gift that has no row, which the card tests need.
    /// </summary>
    readonly PlayedGame game = new PlayedGame(
        ("store_currency_items",
            """
            ---
            key: "Bucks_1"
            price_currency: "Gems"
            price: 20
            reward_currency: "Bucks"
            reward: "100 * (1 + HeroLevelUpCount)"
            first_purchase_multiplier: 2
            """),
        ("store_gifts",
            """
            ---
            key: "Gems_Gift"
            condition_expression: "HeroLevelUpCount > 0"
            currency: "Gems"
            delay_seconds: 3600
            amount: "5"
            """),
        ("store_items",
            """
            ---
            key: "Gems_Gift"
            item_type: "Gift"
            category: "Gems"
            store_gift_key: "Gems_Gift"
            view_order: 1
            ---
            key: "Bucks_1"
            item_type: "CurrencyPurchase"
            category: "Bucks"
            currency_purchase_key: "Bucks_1"
            view_order: 2
            ---
            key: "Lost"
            item_type: "Gift"
            category: "Gems"
            store_gift_key: "Lost"
            view_order: 3
            """)).Begin();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Only_the_first_purchase_brings_more_and_nobody_buys_on_credit()
    {
        game.Earn("Gems", 40);
        Buy();
        // No hero has levelled up, so the reward is 100 * (1 + 0), doubled for the first purchase
        // to 200. The second brings the plain 100.
        Assert.Equal((20, 200), (game.Balance("Gems"), game.Balance("Bucks")));
        Buy();
        Assert.Equal((0, 300), (game.Balance("Gems"), game.Balance("Bucks")));
        Assert.Empty(game.Errors);
        // With 0 Gems left, this purchase changes neither balance and leaves one error.
        Buy();
        Assert.Equal((0, 300), (game.Balance("Gems"), game.Balance("Bucks")));
        Assert.Equal(["Not enough currency - Gems"], game.Errors);
    }

    [Fact]
    public void A_gift_comes_again_after_its_time()
    {
        var gifts = game.Get<StoreGiftsModel>();
        Assert.True(gifts.HasReadyGifts);
        game.Execute(new CollectStoreGiftCommand("Gems_Gift"));
        // The second collection comes within the hour and is refused, so only 5 Gems arrive.
        game.Execute(new CollectStoreGiftCommand("Gems_Gift"));
        game.OpenDrops();
        Assert.Equal(5, game.Balance("Gems"));
        Assert.Equal(["Gift Gems_Gift is not ready"], game.Errors);

        game.Wait(TimeSpan.FromMinutes(15));
        // The progress runs down from 1 to 0: after 900 of 3600 seconds, 2700 are left, which is
        // 0.75.
        Assert.Equal(0.75, gifts.Get("Gems_Gift").TimeProgress, 3);
        Assert.False(gifts.HasReadyGifts);
        // This makes 61 minutes in all. The remaining time stops at 0 and does not go below it.
        game.Wait(TimeSpan.FromMinutes(46));
        Assert.True(gifts.HasReadyGifts);
        Assert.Equal(0, gifts.Get("Gems_Gift").RemainingSeconds);
    }

    [Fact]
    public void The_card_of_a_gift_waits_for_the_gift()
    {
        string Cards() => string.Join(' ', game.Get<StoreItemsModel>().AvailableValues.Select(item => item.Key));
        Assert.Equal("Bucks_1", Cards());
        // One level-up makes the condition HeroLevelUpCount > 0 true. The gift's card then stands
        // first by its view_order of 1.
        game.Execute(new IncrementGamePropertyIntCommand(Domain.GameProperties.Ints.HeroLevelUpCount, 1));
        Assert.Equal("Gems_Gift Bucks_1", Cards());
    }

    [Fact]
    public void A_card_without_goods_says_so()
    {
        var cards = game.Get<StoreItemsModel>();
        Assert.Equal("Bucks_1", cards.FindGoods("Bucks_1")!.Key);
        Assert.Null(cards.FindGoods("Cow"));
        Assert.Null(cards.FindGoods("Lost"));
        // Cow has no card at all. Lost has one, but without a currency_purchase_key, so the second
        // message ends in an empty key.
        Assert.Equal(["No store item with key Cow", "No currency store item with key "], game.Errors);
    }

    /// <summary>
    /// The drops are opened even after a refused purchase, which then adds nothing.
    /// </summary>
    void Buy()
    {
        game.Execute(new PurchaseStoreCurrencyItemCommand("Bucks_1"));
        game.OpenDrops();
    }
}
