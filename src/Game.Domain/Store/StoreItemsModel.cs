using Engine.Hosting;

namespace Game.Domain.Store;

/// The cards of the store.
public sealed class StoreItemsModel : KeyedSingleInstanceModel<StoreItemDef, StoreItemData, StoreItemModel>
{
    [Inject] readonly StoreCurrencyItemsModel currencyItems;

    readonly Computed<IReadOnlyList<StoreItemModel>> availableValues;

    public StoreItemsModel(Lifetime lifetime, LookupCollection<StoreItemDef> defs, GameData gameData) : base(lifetime, defs, gameData.StoreItems.Lookup) =>
        availableValues = new(lifetime, () => [.. Values.Where(static item => item.IsAvailable)]);

    public IReadOnlyList<StoreItemModel> AvailableValues => availableValues.Value;

    /// What a card sells. Without the card or its goods there is an error line.
    public StoreCurrencyItemModel? FindGoods(string storeItemKey)
    {
        if (!TryGet(storeItemKey, out var item))
            Log.Error($"No store item with key {storeItemKey}");
        else if (item.CurrencyPurchaseKey == null || !currencyItems.TryGet(item.CurrencyPurchaseKey, out var goods))
            Log.Error($"No currency store item with key {item.CurrencyPurchaseKey}");
        else
            return goods;
        return null;
    }
}
