using Engine.Hosting;

namespace Velmora.Purchasing;

/// <summary>A payment that the device's store keeps open until it is confirmed.</summary>
class StoreSucceedPurchaseDetails(PurchaseDef def, StoreProduct product, string transactionId, Action<StoreProduct> confirm) : PurchaseResult.SucceedPurchasePlatformDetails
{
    public override PurchaseAnalyticsEvent BuildPurchaseEvent() => Describe(new PurchaseAnalyticsEvent());

    public override void Confirm() => confirm(product);

    protected TEvent Describe<TEvent>(TEvent report) where TEvent : PurchaseAnalyticsEvent => report with
    {
        PurchaseKey = def.key,
        StoreProductId = product.StoreSpecificId,
        IsoCurrencyCode = product.IsoCurrencyCode,
        LocalizedPrice = product.LocalizedPrice,
        PriceUsdCents = def.priceUsdCents,
        TransactionID = transactionId,
    };

    protected Receipt ReadReceipt()
    {
        if (product.Receipt != null)
            return Receipt.Read(product.Receipt);
        Log.Error($"Failed to fetch receipt for product {product.Id}");
        return default;
    }
}

/// <summary>A payment in the store of Android.</summary>
sealed class GooglePlaySucceedPurchaseDetails(PurchaseDef def, StoreProduct product, string transactionId, Action<StoreProduct> confirm)
    : StoreSucceedPurchaseDetails(def, product, transactionId, confirm)
{
    public override PurchaseAnalyticsEvent BuildPurchaseEvent()
    {
        var payload = ReadReceipt().Payload is { } text ? PayloadAndroid.Read(text) : default;
        return Describe(new GooglePlayPurchaseAnalyticsEvent { GoogleSignature = payload.signature, GoogleJsonData = payload.json });
    }
}

/// <summary>A payment in the store of iOS.</summary>
sealed class AppStoreSucceedPurchaseDetails(PurchaseDef def, StoreProduct product, string transactionId, Action<StoreProduct> confirm)
    : StoreSucceedPurchaseDetails(def, product, transactionId, confirm)
{
    public override PurchaseAnalyticsEvent BuildPurchaseEvent() => Describe(new AppStorePurchaseAnalyticsEvent { Payload = ReadReceipt().Payload });
}
