/*
 * Describes a store card and points by key to what it sells or gives away. Which of the keys are
 * needed depends on itemType, and Fault checks that.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using Velmora.Purchasing;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class StoreItemDef : ICheckedRow
{
    [DDE("key")] public string key;
    [DDE("item_type")] public StoreItemType itemType;
    [DDE("category"), KeyOf(typeof(CoreConstants.StoreCategories))] public string category;
    [DDE("ui_prefab_override", null), AssetOf("ui")] public string? uiPrefabOverride;
    [DDE("iap_purchase_key", null), KeyOf(typeof(PurchaseDef))] public string? iapPurchaseKey;
    [DDE("currency_purchase_key", null), KeyOf(typeof(StoreCurrencyItemDef))] public string? currencyPurchaseKey;
    [DDE("store_gift_key", null), KeyOf(typeof(StoreGiftDef))] public string? storeGiftKey;
    [DDE("condition_expression", null)] public FormulaPredicate? conditionExpression;
    [DDE("view_order")] public int viewOrder;

    /// <summary>
    /// The first arm that matches wins, so a card reports one fault at a time. The last "when"
    /// covers both types before it: an IapPurchase card needs iap_purchase_key and
    /// currency_purchase_key, and with neither it reports only the first. A Gift card is checked
    /// for its gift key alone.
    /// </summary>
    public string? Fault => itemType switch
    {
        StoreItemType.Gift when storeGiftKey == null => $"The card '{key}' gives something away, so it needs a store_gift_key",
        StoreItemType.IapPurchase when iapPurchaseKey == null => $"The card '{key}' sells for money, so it needs an iap_purchase_key",
        StoreItemType.IapPurchase or StoreItemType.CurrencyPurchase when currencyPurchaseKey == null =>
            $"The card '{key}' sells nothing without a currency_purchase_key",
        _ => null,
    };
}
