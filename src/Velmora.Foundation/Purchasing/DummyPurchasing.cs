using System.Globalization;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Velmora.Collections;
using Velmora.Dialogs;
using Velmora.Localization;

namespace Velmora.Purchasing;

/// <summary>A store that takes no money: whoever says yes has bought.</summary>
sealed class DummyPurchasing : IPurchasing
{
    const string PreferenceKey = "Velmora_DummyPurchasing_list";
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
        purchases = [.. preferences.GetText(PreferenceKey).Split(Separator, StringSplitOptions.RemoveEmptyEntries)];
    }

    public PurchasingInitializationState InitializationState => state.Value;

    public bool HasProduct(string purchaseKey) => FindOnSale(purchaseKey) != null && purchases.Contains(purchaseKey);

    public string GetLocalizedPriceString(string purchaseKey) =>
        FindOnSale(purchaseKey) is { } def ? "$" + def.PriceUsd.ToString("0.##", CultureInfo.InvariantCulture) : UnknownPrice;

    public (string IsoCurrencyCode, decimal Amount) GetLocalizedPrice(string purchaseKey) =>
        FindOnSale(purchaseKey) is { } def ? ("USD", def.PriceUsd) : (UnknownPrice, 0);

    public string? GetPurchaseKeyByStoreSpecificId(string storeSpecificId)
    {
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
        if (!await AskPlayer(purchaseKey))
            return PurchaseResult.Cancelled;
        if (def.type != PurchaseDef.ProductType.Consumable && purchases.Add(purchaseKey))
            SavePurchases();
        return PurchaseResult.Succeed(def, new SucceedPurchaseDetails(def));
    }

    public async Task<PurchasesRestoreResult> RestorePurchases()
    {
        await Wait.NextFrame();
        return PurchasesRestoreResult.Restored(purchases.Count);
    }

    /// Lets testers buy again what can be bought only once.
    public void ClearPurchases()
    {
        purchases.Clear();
        SavePurchases();
    }

    PurchaseDef? FindOnSale(string purchaseKey) =>
        state.Value == PurchasingInitializationState.Initialized && purchaseDefs.TryGet(purchaseKey, out var def) ? def : null;

    Task<bool> AskPlayer(string purchaseKey) => NativeDialog.OkCancel(
        LocalizationService.Localize("PURCHASE_TITLE"),
        string.Format(LocalizationService.Localize("PURCHASE_MESSAGE"), GetLocalizedPriceString(purchaseKey)),
        LocalizationService.Localize("PURCHASE_BUTTON"),
        LocalizationService.Localize("ALERT_BUTTON_CANCEL"));

    void SavePurchases()
    {
        preferences.SetText(PreferenceKey, string.Join(Separator, purchases));
        state.Invalidate(); // screens show what the player owns
    }
}
