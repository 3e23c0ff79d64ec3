using Velmora.Dialogs;
using Velmora.DropSystem;
using Velmora.Foundation.Tests.Screens;
using Velmora.Purchasing;

namespace Velmora.Foundation.Tests.Purchasing;

public sealed class LocalStoreTests : IDisposable
{
    readonly TestInterface ui = new(static host => [new StoreBillingPurchasingModule(Sdks.Local(host))], ("Configs/main/purchases.txt", PurchaseTests.Products));

    public LocalStoreTests() => DialogManager.Initialize(ui.Canvas, ui.App.Host.Assets);

    IPurchasing Store => ui.App.Get<IPurchasing>();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void What_is_kept_is_sold_once_and_still_there_at_the_next_start()
    {
        Assert.Equal(("$4.99", "$10", "..."), (Store.GetLocalizedPriceString("gems"), Store.GetLocalizedPriceString("no_ads"), Store.GetLocalizedPriceString("cow")));
        Buy("gems", "PURCHASE_BUTTON");
        Buy("no_ads", "ALERT_BUTTON_CANCEL");
        Assert.False(Store.HasProduct("no_ads"));
        Buy("no_ads", "PURCHASE_BUTTON");
        Buy("no_ads");
        Assert.Equal([("Completed", null), ("Cancelled", null), ("Completed", null), ("Failed", "Product not available")],
            ui.App.Game.Purchases.Lookup.Select(static purchase => (purchase.Status.Value, purchase.FailMessage.Value)));

        ui.App.StartAgain(new StoreBillingPurchasingModule(Sdks.Local(ui.App.Host)));
        Assert.Equal((false, true), (Store.HasProduct("gems"), Store.HasProduct("no_ads")));
        ui.App.Host.Frame();
    }

    [Fact]
    public void The_player_may_think_about_it_as_long_as_they_like() => Buy("gems", "PURCHASE_BUTTON", afterSeconds: 200);

    void Buy(string product, string? answer = null, double afterSeconds = 0.1)
    {
        var purchase = App.Current.FlowContext.InitiateFlow(new PurchaseFlow(product, "offer", [Drop.Int("currency", "Gems", 5)]), default(PurchaseResult)!);
        ui.Wait(afterSeconds);
        if (answer != null)
        {
            Assert.False(purchase.IsCompleted);
            ui.Tap(answer);
        }
        Assert.True(purchase.IsCompletedSuccessfully);
    }
}
