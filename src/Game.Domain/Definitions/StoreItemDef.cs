using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using Velmora.Purchasing;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class StoreItemDef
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
}
