using Velmora.Purchasing;

namespace Velmora;

/// <summary>The store of the device, which takes the money.</summary>
public interface IBillingSdk
{
    /// <summary>What it sells, once it is open.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>Whether the store is asking the player something. They may take their time.</summary>
    bool IsAsking { get; }

    /// <summary>What the store itself says about the last purchase that failed.</summary>
    (string Code, string? Message) LastError { get; }

    /// <summary>Opens the store. The listener hears of everything from now on, also of earlier payments that were never confirmed.</summary>
    void Initialize(IReadOnlyList<PurchaseDef> products, IStoreListener listener);

    /// <summary>Has the player pay.</summary>
    void InitiatePurchase(string id);

    /// <summary>The player has what they paid for: the store may forget the payment and sell the product again.</summary>
    void Confirm(string id);

    /// <summary>Gives back what was bought on another device. The callback gets whether that worked.</summary>
    void Restore(Action<bool> done);

    /// <summary>Whether the player pays for this again and again.</summary>
    bool IsSubscribed(string id);
}

/// <summary>Hears what the store has to say. The calls may come on any thread.</summary>
public interface IStoreListener
{
    /// <summary>The store is open.</summary>
    void OnInitialized();

    /// <summary>The store stays closed.</summary>
    void OnInitializeFailed(StoreFailure reason, string message);

    /// <summary>The player has paid. The store says so again at every start, with the same number of the payment, until it is confirmed.</summary>
    void OnPurchased(StoreProduct product, string transactionId);

    /// <summary>The player has not paid.</summary>
    void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason);
}

/// <summary>Something that the store sells.</summary>
public sealed record StoreProduct(
    string Id,
    string StoreSpecificId,
    PurchaseDef.ProductType Type,
    bool AvailableToPurchase,
    string IsoCurrencyCode,
    decimal LocalizedPrice,
    string LocalizedPriceString,
    string? Receipt = null);

/// <summary>Why a store stays closed.</summary>
public enum StoreFailure
{
#pragma warning disable CS1591 // the names say it
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
#pragma warning restore CS1591
}

/// <summary>Why a purchase failed.</summary>
public enum PurchaseFailure
{
#pragma warning disable CS1591 // the names say it
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
#pragma warning restore CS1591
}
