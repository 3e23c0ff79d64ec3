using Velmora.Analytics;

namespace Velmora.Purchasing;

/// <summary>The device's store is open.</summary>
sealed record StoreBillingInitializationSucceed : IAnalyticsEvent
{
    public string Name => "store_billing_initialization_succeed";

    public AnalyticsArgCollection Args => [];
}

/// <summary>The device's store stays closed.</summary>
sealed record StoreBillingInitializationFailed(string Error, string Message) : IAnalyticsEvent
{
    public string Name => "store_billing_initialization_failed";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("error", Error).Add("message", Message);
}

/// <summary>The device's store has not sold something, in our words and in its own.</summary>
sealed record StoreBillingPurchaseFailed(string ProductId, string? StoreErrorMsg, string StoreErrorCode, string ErrorMessage) : IAnalyticsEvent
{
    public string Name => "store_billing_purchase_failed";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection()
        .Add("product", ProductId)
        .Add("error_msg", ErrorMessage)
        .Add("store_error_code", StoreErrorCode)
        .Add("store_error_msg", StoreErrorMsg);
}
