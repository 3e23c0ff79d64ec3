namespace Velmora.Purchasing;

/// <summary>A payment without a receipt, at the price of the tables.</summary>
public sealed class SucceedPurchaseDetails(PurchaseDef def) : PurchaseResult.SucceedPurchasePlatformDetails
{
    /// <inheritdoc/>
    public override PurchaseAnalyticsEvent BuildPurchaseEvent() => new()
    {
        PurchaseKey = def.key,
        StoreProductId = def.key,
        IsoCurrencyCode = "USD",
        LocalizedPrice = def.PriceUsd,
        PriceUsdCents = def.priceUsdCents,
    };
}
