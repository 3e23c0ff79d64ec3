namespace Game.Domain.Store;

/// The cards of the store.
public sealed class StoreItemsModel : KeyedSingleInstanceModel<StoreItemDef, StoreItemData, StoreItemModel>
{
    readonly Computed<IReadOnlyList<StoreItemModel>> availableValues;

    public StoreItemsModel(Lifetime lifetime, LookupCollection<StoreItemDef> defs, GameData gameData) : base(lifetime, defs, gameData.StoreItems.Lookup) =>
        availableValues = new(lifetime, () => [.. Values.Where(static item => item.IsAvailable)]);

    public IReadOnlyList<StoreItemModel> AvailableValues => availableValues.Value;
}
