using Velmora.DropSystem;
using Velmora.Purchasing;

namespace Velmora.Foundation.Tests.Purchasing;

/// <summary>Purchases in a store that may do anything.</summary>
public sealed class StoreBillingTests : IDisposable
{
    static readonly StoreProduct Gems = new("gems", "store.gems", PurchaseDef.ProductType.Consumable, true, "EUR", 4.5m, "4,50 €");

    readonly TestApplication app = new(("Configs/main/purchases.txt", PurchaseTests.Products));
    readonly TestStore store = new();

    IPurchasing Purchasing => app.Get<IPurchasing>();

    string[] Statuses => [.. app.Game.Purchases.Lookup.Select(static purchase => purchase.Status.Value)];

    // Rewards that wait, and what comes with a payment beside them.
    (int, int) Goods => (app.Game.Drops.Dict.Count, app.Game.Coins.Value);

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("cancels", "Cancelled", null)]
    [InlineData("declines", "Failed", "PaymentDeclined")]
    [InlineData("breaks down", "Failed", "No answer")]
    [InlineData("says nothing", "Failed", "No answer")]
    [InlineData("hangs up", "Failed", "No answer")]
    [InlineData("is closed", "Failed", "Store not initialized")]
    public void Whatever_a_store_does_a_purchase_ends_and_the_next_one_can_begin(string manner, string status, string? message)
    {
        (store.IsOpen, store.IsBroken) = (manner != "is closed", manner == "hangs up");
        store.Answer = manner switch
        {
            "cancels" => product => store.Listener.OnPurchaseFailed(product, PurchaseFailure.UserCancelled),
            "declines" => product => store.Listener.OnPurchaseFailed(product, PurchaseFailure.PaymentDeclined),
            "breaks down" => static _ => throw new IOException("No network"),
            _ => null,
        };
        Start();
        Buy("gems");
        Buy("gems");
        Assert.Equal([(status, message), (status, message)], app.Game.Purchases.Lookup.Select(static purchase => (purchase.Status.Value, purchase.FailMessage.Value)));
        Assert.Equal((0, 0), Goods);
    }

    [Fact]
    public void A_late_payment_is_worth_its_goods_once_however_often_the_store_tells_of_it()
    {
        Start();
        Buy("gems");
        PayLate("gems", "T1");
        PayLate("gems", "T1");
        Assert.Equal(["Completed"], Statuses);
        Assert.Equal((1, 1), Goods);

        // The game was killed before the store heard that the player has the goods. It tells of the payment again, just when the player buys some more.
        StartAgain();
        store.Confirmed.Clear();
        store.Answer = product =>
        {
            store.Listener.OnPurchased(product, "T1");
            store.Listener.OnPurchased(product, "T2");
        };
        Buy("gems");
        Assert.Equal(["Completed", "Completed"], Statuses);
        Assert.Equal((2, 2), Goods);
        Assert.Equal(["gems", "gems"], store.Confirmed);
    }

    [Theory]
    [InlineData(true, "Completed")]
    [InlineData(false, "Failed")]
    public void A_purchase_that_the_end_of_the_game_cut_off_is_settled_at_the_next_start(bool isPaid, string status)
    {
        Start();
        _ = Begin("gems");
        app.Host.Frame();
        StartAgain();
        Assert.Equal(["Initiated"], Statuses);
        if (isPaid)
            PayLate("gems", "T1");
        else
            Settle();
        Assert.Equal([status], Statuses);
        Assert.Equal(isPaid ? (1, 1) : (0, 0), Goods);
    }

    [Fact]
    public void What_is_kept_can_be_restored_and_brings_its_rewards_only_once()
    {
        Start();
        Buy("no_ads");
        PayLate("no_ads", "T1");
        PayLate("no_ads", "T2");
        Assert.Equal((1, 1), Goods);
        Assert.Equal(["no_ads", "no_ads"], store.Confirmed);
    }

    [Fact]
    public void A_payment_is_confirmed_only_when_its_goods_are_saved_and_a_full_disk_ends_the_sale()
    {
        Start();
        store.Answer = product =>
        {
            Directory.Delete(app.SaveFolder, recursive: true);
            File.WriteAllText(app.SaveFolder, "No folder can stand here");
            store.Listener.OnPurchased(product, "T1");
        };
        Buy("gems");
        PayLate("gems", "T1");
        Buy("gems");
        Assert.Equal(["Completed", "Failed"], Statuses);
        Assert.Empty(store.Confirmed);
        File.Delete(app.SaveFolder);
    }

    [Fact]
    public void A_refusal_is_reported_in_our_words_and_in_those_of_the_store()
    {
        store.Answer = product => store.Listener.OnPurchaseFailed(product, PurchaseFailure.PaymentDeclined);
        Start();
        var events = new ReportedEvents(app);
        Buy("gems");
        Assert.Equal(
            [
                "purchase_initiated purchase_key=gems",
                "store_billing_purchase_failed product=gems error_msg=PaymentDeclined store_error_code=42 store_error_msg=The card has expired",
                "purchase_end purchase_key=gems",
                "purchase_failed purchase_key=gems error=PaymentDeclined",
            ],
            events.Take());
    }

    [Theory]
    [InlineData(DeviceKind.Desktop, null)]
    [InlineData(DeviceKind.Android, "order signed")]
    [InlineData(DeviceKind.IPhone, """{ "json": "order", "signature": "signed" }""")]
    public void Phones_add_their_receipt_to_the_report(DeviceKind device, string? receipt)
    {
        store.Products = [Gems with { Receipt = """{ "Store": "GooglePlay", "Payload": "{ \"json\": \"order\", \"signature\": \"signed\" }" }""" }];
        store.Answer = product => store.Listener.OnPurchased(product, "T1");
        Start(device);
        PurchaseAnalyticsEvent report = null!;
        Finish(Purchase());
        Assert.Equal(("gems", "store.gems", "EUR", 4.5m, 499, "T1"), (report.PurchaseKey, report.StoreProductId, report.IsoCurrencyCode, report.LocalizedPrice, report.PriceUsdCents, report.TransactionID));
        Assert.Equal(receipt, report switch
        {
            GooglePlayPurchaseAnalyticsEvent google => $"{google.GoogleJsonData} {google.GoogleSignature}",
            AppStorePurchaseAnalyticsEvent apple => apple.Payload,
            _ => null,
        });

        async Task Purchase() => report = ((PurchaseResult.PurchaseSucceed)await Purchasing.Purchase("gems")).Details.BuildPurchaseEvent();
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData("""{ "Store": "GooglePlay" }""", false)]
    [InlineData("""{ "Store": "GooglePlay", "Payload": "{}" }""", false)]
    [InlineData("""{ "Store": "GooglePlay", "Payload": "{ \"json\": \"order\" }" }""", true)]
    [InlineData("""{ "Store": "AppleAppStore", "Payload": "order" }""", true)]
    [InlineData("""{ "Store": "Corner Shop", "Payload": "order" }""", false)]
    [InlineData("no receipt", false)]
    public void A_subscription_counts_only_with_a_receipt_that_tells_of_it(string? receipt, bool isOwned)
    {
        store.Products = [Gems with { Type = PurchaseDef.ProductType.Subscription, Receipt = receipt }];
        Start();
        Assert.Equal(isOwned, Purchasing.HasProduct("gems"));
    }

    [Theory]
    [InlineData("usd", "$4.50")]
    [InlineData("eur", "4.5 EUR")]
    public void Prices_are_in_the_currency_of_the_store(string currency, string price)
    {
        store.Products = [Gems with { IsoCurrencyCode = currency, LocalizedPriceString = "$4.50" }];
        Start();
        Assert.Equal((price, "..."), (Purchasing.GetLocalizedPriceString("gems"), Purchasing.GetLocalizedPriceString("cow")));
        Assert.Equal((currency, 4.5m), Purchasing.GetLocalizedPrice("gems"));
    }

    void Start(DeviceKind device = DeviceKind.Desktop)
    {
        app.Start(CreateModule(device));
        app.Host.Frame();
    }

    void StartAgain() => app.StartAgain(CreateModule());

    StoreBillingPurchasingModule CreateModule(DeviceKind device = DeviceKind.Desktop) => new(Sdks.Local(app.Host) with { Billing = store, Device = device });

    void Buy(string product) => Finish(Begin(product));

    Task Begin(string product) => App.Current.FlowContext.InitiateFlow(new PurchaseFlow(product, "offer", [Drop.Int("currency", "Gems", 5)]), default(PurchaseResult)!);

    void PayLate(string id, string transaction)
    {
        store.Listener.OnPurchased(store.Products.Single(product => product.Id == id), transaction);
        Settle();
    }

    void Settle() => Finish(App.Current.FlowContext.InitiateFlow(new SettlePurchasesFlow()));

    void Finish(Task task)
    {
        app.Finish(task);
        app.Host.Frame(); // with the reports of it
    }
}
