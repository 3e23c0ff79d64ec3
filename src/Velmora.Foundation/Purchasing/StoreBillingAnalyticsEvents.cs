using Velmora.Analytics;

namespace Velmora.Purchasing;

/// The device's store is open.
sealed record StoreBillingInitializationSucceed : IAnalyticsEvent
{
    public string Name => "store_billing_initialization_succeed";

    public AnalyticsArgCollection Args => [];
}

/// The device's store stays closed.
sealed record StoreBillingInitializationFailed(string Error, string Message) : IAnalyticsEvent
{
    public string Name => "store_billing_initialization_failed";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("error", Error).Add("message", Message);
}

/// The device's store has not sold something, in our words and in its own.
sealed record StoreBillingPurchaseFailed(string ProductId, string? StoreErrorMsg, string StoreErrorCode, string ErrorMessage) : IAnalyticsEvent
{
    public string Name => "store_billing_purchase_failed";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection()
        .Add("product", ProductId)
        .Add("error_msg", ErrorMessage)
        .Add("store_error_code", StoreErrorCode)
        .Add("store_error_msg", StoreErrorMsg);
}
