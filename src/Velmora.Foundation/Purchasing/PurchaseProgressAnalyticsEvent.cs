using Velmora.Analytics;

namespace Velmora.Purchasing;

/// <summary>A purchase got a step further.</summary>
public abstract record PurchaseProgressAnalyticsEvent(string Name, string PurchaseKey) : IAnalyticsEvent
{
    /// <inheritdoc/>
    public virtual AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("purchase_key", PurchaseKey);
}

/// <summary>The store is asked.</summary>
public sealed record PurchaseInitiatedAnalyticsEvent(string PurchaseKey) : PurchaseProgressAnalyticsEvent("purchase_initiated", PurchaseKey);

/// <summary>The store has answered.</summary>
public sealed record PurchaseEndAnalyticsEvent(string PurchaseKey) : PurchaseProgressAnalyticsEvent("purchase_end", PurchaseKey);

/// <summary>The player changed their mind.</summary>
public sealed record PurchaseCancelledAnalyticsEvent(string PurchaseKey) : PurchaseProgressAnalyticsEvent("purchase_cancelled", PurchaseKey);

/// <summary>The store refused.</summary>
public sealed record PurchaseFailedAnalyticsEvent(string PurchaseKey, string ErrorMessage) : PurchaseProgressAnalyticsEvent("purchase_failed", PurchaseKey)
{
    /// <inheritdoc/>
    public override AnalyticsArgCollection Args => base.Args.Add("error", ErrorMessage);
}
