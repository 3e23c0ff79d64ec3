namespace Velmora.Purchasing;

/// <summary>The player paid in the store of Android. The receipt is for whoever checks payments, not for the report.</summary>
public sealed record GooglePlayPurchaseAnalyticsEvent : PurchaseAnalyticsEvent
{
    /// <summary>The store's signature under the receipt.</summary>
    public string? GoogleSignature { get; init; }

    /// <summary>The receipt.</summary>
    public string? GoogleJsonData { get; init; }
}

/// <summary>The player paid in the store of iOS. The receipt is for whoever checks payments, not for the report.</summary>
public sealed record AppStorePurchaseAnalyticsEvent : PurchaseAnalyticsEvent
{
    /// <summary>The receipt.</summary>
    public string? Payload { get; init; }
}
