/*
 * Holds the store's cards, lists those that are available now, and finds the currency goods behind
 * a card. The table is sifted before the base constructor gets it, so a card that fails the check
 * on its goods or their price is not passed on as a row.
 */
using Engine.Hosting;

namespace Game.Domain.Store;

/// <summary>The cards of the store.</summary>
public sealed class StoreItemsModel : KeyedSingleInstanceModel<StoreItemDef, StoreItemData, StoreItemModel>
{
    [Inject] readonly StoreCurrencyItemsModel currencyItems;

    readonly Computed<IReadOnlyList<StoreItemModel>> availableValues;

    public StoreItemsModel(Lifetime lifetime, LookupCollection<StoreItemDef> defs, LookupCollection<StoreCurrencyItemDef> goodsDefs, GameData gameData)
        : base(lifetime, FindUsable(defs, goodsDefs), gameData.StoreItems.Lookup) =>
        availableValues = new(lifetime, () => [.. Values.Where(static item => item.IsAvailable)]);

    public IReadOnlyList<StoreItemModel> AvailableValues => availableValues.Value;

    /// <summary>What a card sells. Without the card or its goods there is an error line.</summary>
    public StoreCurrencyItemModel? FindGoods(string storeItemKey)
    {
        // Both failures log their own line and end in the shared null, which callers must expect.
        // A card that names no CurrencyPurchaseKey counts as a failure too.
        if (!TryGet(storeItemKey, out var item))
            Log.Error($"No store item with key {storeItemKey}");
        else if (item.CurrencyPurchaseKey == null || !currencyItems.TryGet(item.CurrencyPurchaseKey, out var goods))
            Log.Error($"No currency store item with key {item.CurrencyPurchaseKey}");
        else
            return goods;
        return null;
    }

    // A card can't be drawn without its goods, nor without their price.
    static LookupCollection<StoreItemDef> FindUsable(LookupCollection<StoreItemDef> defs, LookupCollection<StoreCurrencyItemDef> goodsDefs)
    {
        return defs.Only(IsUsable);

        bool IsUsable(StoreItemDef def)
        {
            if (!NeededRow.IsKnown($"The card '{def.key}'", def.currencyPurchaseKey, goodsDefs))
                return false;
            // The price is asked only of CurrencyPurchase cards, and the key is read only for
            // them; a Gift card passes here without one. The check above has to come first,
            // because Get relies on the goods row being there.
            if (def.itemType != StoreItemType.CurrencyPurchase || goodsDefs.Get(def.currencyPurchaseKey!).priceCurrency != null)
                return true;
            Log.Error($"The card '{def.key}' is left out: the {nameof(StoreCurrencyItemDef)} '{def.currencyPurchaseKey}' has no price");
            return false;
        }
    }
}
