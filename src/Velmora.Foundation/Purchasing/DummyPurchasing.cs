/*
 * Plays the store's part without taking payment: a question to the player decides each purchase,
 * and owned keys are kept in the preferences as one joined text. The constructor fixes the state,
 * loads the owned keys and reports duplicate store ids. Lookups by purchase key go through
 * FindOnSale, which finds nothing unless the state is Initialized. Changes to the owned set are
 * followed by SavePurchases, which also invalidates the state for those who watch it.
 */
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Velmora.Collections;

namespace Velmora.Purchasing;

/// <summary>A store that takes no money: whoever says yes has bought.</summary>
sealed class DummyPurchasing : IPurchasing
{
    const string PreferenceKey = "Velmora_DummyPurchasing_list";
    /// <summary>
    /// A purchase key must not contain this character: "a&amp;b" would be saved whole but load as
    /// the two keys "a" and "b".
    /// </summary>
    const char Separator = '&';
    const string UnknownPrice = "...";

    readonly LookupCollection<PurchaseDef> purchaseDefs;
    readonly Preferences preferences;
    readonly Atom<PurchasingInitializationState> state;

    // What the player keeps.
    readonly HashSet<string> purchases;

    public DummyPurchasing(LookupCollection<PurchaseDef> purchaseDefs, Preferences preferences, bool failOnInitialization)
    {
        (this.purchaseDefs, this.preferences) = (purchaseDefs, preferences);
        state = new(failOnInitialization ? PurchasingInitializationState.InitializationFailed : PurchasingInitializationState.Initialized);
        // Splitting an empty text gives one empty entry; dropping it keeps the owned count at
        // zero.
        purchases = [.. preferences.GetText(PreferenceKey).Split(Separator, StringSplitOptions.RemoveEmptyEntries)];
        AssetNoIdDuplicates();
    }

    public PurchasingInitializationState InitializationState => state.Value;

    public bool HasProduct(string purchaseKey) => FindOnSale(purchaseKey) != null && purchases.Contains(purchaseKey);

    public string GetLocalizedPriceString(string purchaseKey) => FindOnSale(purchaseKey)?.PriceText ?? UnknownPrice;

    public (string IsoCurrencyCode, decimal Amount) GetLocalizedPrice(string purchaseKey) =>
        FindOnSale(purchaseKey) is { } def ? ("USD", def.PriceUsd) : (UnknownPrice, 0);

    public string? GetPurchaseKeyByStoreSpecificId(string storeSpecificId)
    {
        // Searches the whole table whatever the state, and the first match on either platform
        // wins.
        var def = purchaseDefs.Items.Find(def => def.androidID == storeSpecificId || def.iosID == storeSpecificId);
        if (def == null)
            Log.Error($"Purchase with store id {storeSpecificId} not exist");
        return def?.key;
    }

    public async Task<PurchaseResult> Purchase(string purchaseKey)
    {
        if (state.Value != PurchasingInitializationState.Initialized)
            return PurchaseResult.Failed("Not initialized");
        if (FindOnSale(purchaseKey) is not { } def)
            return PurchaseResult.Failed("Purchase not found");
        await Wait.NextFrame();
        if (!await PurchaseQuestion.Ask(def.PriceText))
            return PurchaseResult.Cancelled;
        // Consumables are not remembered, so they can be bought again and again. For other types,
        // Add gives false when the key is already owned; the purchase still succeeds, but nothing
        // is saved anew.
        if (def.type != PurchaseDef.ProductType.Consumable && purchases.Add(purchaseKey))
            SavePurchases();
        return PurchaseResult.Succeed(def, new SucceedPurchaseDetails(def));
    }

    public async Task<PurchasesRestoreResult> RestorePurchases()
    {
        await Wait.NextFrame();
        return PurchasesRestoreResult.Restored(purchases.Count);
    }

    /// <summary>Lets testers buy again what can be bought only once.</summary>
    public void ClearPurchases()
    {
        purchases.Clear();
        SavePurchases();
    }

    PurchaseDef? FindOnSale(string purchaseKey) =>
        state.Value == PurchasingInitializationState.Initialized && purchaseDefs.TryGet(purchaseKey, out var def) ? def : null;

    // Two products under one name would be one to the platform's store.
    void AssetNoIdDuplicates()
    {
        ReportDuplicates("android", static def => def.androidID);
        ReportDuplicates("ios", static def => def.iosID);
    }

    void ReportDuplicates(string platform, Func<PurchaseDef, string?> getId)
    {
        var known = new HashSet<string>();
        // Products without an id on this platform are skipped. Add gives false from the second
        // occurrence on, so an id used three times is reported twice.
        foreach (var id in purchaseDefs.Items.Select(getId))
            if (id != null && !known.Add(id))
                Log.Error($"Purchase duplicate found - {platform} - {id}");
    }

    void SavePurchases()
    {
        preferences.SetText(PreferenceKey, string.Join(Separator, purchases));
        state.Invalidate(); // screens show what the player owns
    }
}
