using Velmora.DropSystem;
using Velmora.Foundation.Tests.Screens;
using Velmora.Install;
using Velmora.Purchasing;

namespace Velmora.Foundation.Tests.Purchasing;

public sealed class PurchaseTests : IDisposable
{
    internal const string Products = """
        ---
        key: "gems"
        android_id: "gems_1"
        ios_id: "twin"
        type: "Consumable"
        price_usd_cents: 499
        ---
        key: "no_ads"
        ios_id: "twin"
        type: "NonConsumable"
        price_usd_cents: 1000
        """;

    readonly TestInterface ui = new(static host => [new DummyPurchasingModule(host.Preferences)], ("Configs/main/purchases.txt", Products));
    readonly ReportedEvents events;

    public PurchaseTests()
    {
        Dialogs.DialogManager.Initialize(ui.Canvas, ui.App.Host.Assets);
        events = new ReportedEvents(ui.App);
    }

    IPurchasing Store => ui.App.Get<IPurchasing>();

    UdPurchasesRepo Purchases => ui.App.Game.Purchases;

    public void Dispose() => ui.Dispose();

    [Fact]
    public void What_was_paid_for_waits_among_the_rewards()
    {
        Buy("gems", "PURCHASE_BUTTON");

        var purchase = Assert.Single(Purchases.Lookup);
        Assert.Equal(("Completed", 499, "USD", 4.99), (purchase.Status.Value, purchase.Price.Value, purchase.IapCode.Value, purchase.IapAmount.Value));
        var drop = Assert.Single(ui.App.Game.Drops.Dict);
        Assert.Equal((5, "purchase", "gems"), (drop.Drop.Value.IntAmount, drop.SourceName.Value, drop.SourceKey.Value));
        Assert.Equal(
            [
                "purchase_initiated purchase_key=gems",
                "purchase_end purchase_key=gems",
                "purchase purchase_key=gems store_product=gems iso_currency_code=USD localized_price=4.99 price_usd_cents=499 transaction=",
            ],
            events.Take());
    }

    [Fact]
    public void Whoever_changes_their_mind_gets_nothing()
    {
        Buy("gems", "ALERT_BUTTON_CANCEL");
        Assert.Equal("Cancelled", Assert.Single(Purchases.Lookup).Status.Value);
        Assert.True(ui.App.Game.Drops.IsEmpty);
        Assert.Equal(["purchase_initiated purchase_key=gems", "purchase_end purchase_key=gems", "purchase_cancelled purchase_key=gems"], events.Take());
    }

    [Fact]
    public void Only_what_was_paid_for_is_summed_up()
    {
        Buy("gems", "PURCHASE_BUTTON");
        Buy("gems", "ALERT_BUTTON_CANCEL");
        Buy("no_ads", "PURCHASE_BUTTON");
        Assert.Equal((2, 14.99, 1, 2), (
            Purchases.TotalPurchasesCount(), Purchases.TotalUsdSpent(), Purchases.GetPurchasesCountByPurchaseKey("gems"), Purchases.GetPurchasesCountByItemKey("offer")));
    }

    [Fact]
    public void What_can_be_bought_once_is_kept_until_a_tester_takes_it_away()
    {
        Assert.Equal(("$4.99", "$10", "..."), (Store.GetLocalizedPriceString("gems"), Store.GetLocalizedPriceString("no_ads"), Store.GetLocalizedPriceString("cow")));
        Buy("gems", "PURCHASE_BUTTON");
        Buy("no_ads", "PURCHASE_BUTTON");
        Assert.Equal((false, true), (Store.HasProduct("gems"), Store.HasProduct("no_ads")));
        Assert.Equal("no_ads", ui.App.Host.Preferences.GetText("Velmora_DummyPurchasing_list"));

        ui.App.Console.Actions.Single(action => action.Name == "Clear Purchases").Run();
        Assert.False(Store.HasProduct("no_ads"));
    }

    [Fact]
    public void Two_products_with_one_name_in_a_store_are_reported() =>
        Assert.Equal(["Purchase duplicate found - ios - twin"], ui.App.Errors);

    [Fact]
    public void A_closed_store_refuses_without_a_question()
    {
        ui.App.StartAgain(new DummyPurchasingModule(ui.App.Host.Preferences) { FailOnInitialization = true });
        ui.App.Finish(App.Current.FlowContext.InitiateFlow(new PurchaseFlow("gems", "offer", []), default(PurchaseResult)!));
        var purchase = Assert.Single(Purchases.Lookup);
        Assert.Equal(("Failed", "Not initialized"), (purchase.Status.Value, purchase.FailMessage.Value));
    }

    [Fact]
    public void A_store_that_breaks_down_has_sold_nothing()
    {
        ui.App.StartAgain(ScriptableModuleFactory.Service<IPurchasing>(new BrokenStore()));
        ui.App.Finish(Try());
        Assert.Equal("Failed", Assert.Single(Purchases.Lookup).Status.Value);
        Assert.Equal((0, true), (ui.App.Game.Coins.Value, ui.App.Game.Drops.IsEmpty));

        static async Task Try()
        {
            var purchase = new PurchaseFlow("gems", "offer", [Drop.Int("currency", "Gems", 5)]);
            Assert.Equal(PurchaseResult.Failed("No network"), await App.Current.FlowContext.InitiateFlow(purchase, default(PurchaseResult)!));
        }
    }

    void Buy(string product, string answer)
    {
        var purchase = App.Current.FlowContext.InitiateFlow(new PurchaseFlow(product, "offer", [Drop.Int("currency", "Gems", 5)]), default(PurchaseResult)!);
        ui.Wait(0.1);
        ui.Tap(answer);
        Assert.True(purchase.IsCompletedSuccessfully);
    }

    sealed class BrokenStore : IPurchasing
    {
        public PurchasingInitializationState InitializationState => PurchasingInitializationState.Initialized;

        public bool HasProduct(string purchaseKey) => false;

        public string GetLocalizedPriceString(string purchaseKey) => "...";

        public string? GetPurchaseKeyByStoreSpecificId(string storeSpecificId) => null;

        public Task<PurchaseResult> Purchase(string purchaseKey) => throw new IOException("No network");

        public Task<PurchasesRestoreResult> RestorePurchases() => throw new IOException("No network");

        public (string IsoCurrencyCode, decimal Amount) GetLocalizedPrice(string purchaseKey) => ("USD", 0);
    }
}
