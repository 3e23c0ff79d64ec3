namespace Velmora.Purchasing;

/// <summary>A store that sells things for money. Whatever goes wrong there is an answer, never an exception.</summary>
public interface IPurchasing
{
    /// <summary>Whether anything can be bought.</summary>
    PurchasingInitializationState InitializationState { get; }

    /// <summary>Whether the player owns something that is kept.</summary>
    bool HasProduct(string purchaseKey);

    /// <summary>The price as the player reads it, or "..." while nobody knows it.</summary>
    string GetLocalizedPriceString(string purchaseKey);

    /// <summary>What the game calls something, by the store's own name for it.</summary>
    string? GetPurchaseKeyByStoreSpecificId(string storeSpecificId);

    /// <summary>Has the player buy something. The task ends with the store's answer.</summary>
    Task<PurchaseResult> Purchase(string purchaseKey);

    /// <summary>Gives back what the player bought on another device.</summary>
    Task<PurchasesRestoreResult> RestorePurchases();

    /// <summary>The price with the code of its currency, such as "USD".</summary>
    (string IsoCurrencyCode, decimal Amount) GetLocalizedPrice(string purchaseKey);

    /// <summary>The next payment for which nobody waits any more, if there is one. Most stores answer at once or never.</summary>
    PurchaseResult.PurchaseSucceed? TakeLatePayment() => null;
}

/// <summary>How far a store has got with its start.</summary>
public enum PurchasingInitializationState
{
    /// <summary>The store is still starting.</summary>
    Loading,

    /// <summary>The store is open.</summary>
    Initialized,

    /// <summary>The store stays closed.</summary>
    InitializationFailed,
}
