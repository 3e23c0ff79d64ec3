/*
 * Passes each event to the SDK by name, with its arguments as JSON text. When the configuration
 * asks for it, a purchase event is then reported a second time as revenue, and the SDK's buffer is
 * sent at once rather than at the next call of Flush.
 */
using Velmora.Analytics;
using Velmora.Diagnostics;
using Velmora.Purchasing;

namespace Velmora.Modules.AnalyticsSdk;

/// <summary>What the analytics SDK hears beside the events.</summary>
public sealed record AnalyticsSdkConfiguration(bool NeedToSendPurchases);

/// <summary>Hands every event to the analytics SDK, and payments as revenue too.</summary>
sealed class AnalyticsSdkAdapter(IAnalyticsSdk sdk, AnalyticsSdkConfiguration configuration) : IAnalyticsAdapter
{
    const int MicrosInOne = 1_000_000;

    public string Name => "AnalyticsSdk";

    public void Send(BakedAnalyticsEvent evt)
    {
        // An event without arguments passes null instead of the text of an empty dictionary.
        sdk.ReportEvent(evt.Name, evt.Args.IsEmpty ? null : JsonText.Write(evt.ToAnalyticsSdkDictionary()));
        if (configuration.NeedToSendPurchases && evt.SourceEvent is PurchaseAnalyticsEvent purchase)
            ReportRevenue(purchase);
    }

    public void Flush() => sdk.SendEventsBuffer();

    void ReportRevenue(PurchaseAnalyticsEvent purchase)
    {
        var google = purchase as GooglePlayPurchaseAnalyticsEvent;
        var apple = purchase as AppStorePurchaseAnalyticsEvent;
        // The price goes out in millionths: 2.5 becomes 2,500,000, and the cast cuts off anything
        // smaller. A purchase of neither store type leaves the last three arguments null.
        sdk.ReportRevenue(
            (long)(purchase.LocalizedPrice * MicrosInOne),
            purchase.IsoCurrencyCode,
            purchase.StoreProductId,
            google?.GoogleJsonData ?? apple?.Payload,
            google?.GoogleSignature,
            apple?.TransactionID);
        sdk.SendEventsBuffer();
    }
}
