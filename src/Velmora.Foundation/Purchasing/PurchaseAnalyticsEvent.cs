using System.Globalization;
using Velmora.Analytics;

namespace Velmora.Purchasing;

/// <summary>The player paid for something.</summary>
public record PurchaseAnalyticsEvent : IAnalyticsEvent
{
    /// <summary>What the game calls it.</summary>
    public string PurchaseKey { get; init; } = "";

    /// <summary>What the store calls it.</summary>
    public string StoreProductId { get; init; } = "";

    /// <summary>The currency that was paid with.</summary>
    public string IsoCurrencyCode { get; init; } = "";

    /// <summary>What was paid in that currency.</summary>
    public decimal LocalizedPrice { get; init; }

    /// <summary>The price of the tables.</summary>
    public int PriceUsdCents { get; init; }

    /// <summary>The store's own number of the payment, if it gives one.</summary>
    public string? TransactionID { get; init; }

    /// <inheritdoc/>
    public string Name => "purchase";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new AnalyticsArgCollection()
        .Add("purchase_key", PurchaseKey)
        .Add("store_product", StoreProductId)
        .Add("iso_currency_code", IsoCurrencyCode)
        .Add("localized_price", LocalizedPrice.ToString(CultureInfo.InvariantCulture))
        .Add("price_usd_cents", PriceUsdCents)
        .Add("transaction", TransactionID);
}
