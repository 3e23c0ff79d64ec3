namespace Game.Domain.Items;

/// The equipment that the player owns.
public sealed class ReceivedItemsModel : KeyedMultiInstanceModel<ItemDef, ReceivedItemData, ReceivedItemModel>
{
    readonly Computed<IReadOnlyList<ReceivedItemModel>> equippedItems;
    readonly Computed<IReadOnlyList<ReceivedItemModel>> notEquippedItems;

    public ReceivedItemsModel(Lifetime lifetime, LookupCollection<ItemDef> defs, GameData gameData)
        : base(lifetime, defs, gameData.ReceivedItems.ReceivedItemsByGuid, static record => record.Key.Value)
    {
        equippedItems = new(lifetime, () => [.. Values.Where(static item => item.IsEquipped)]);
        notEquippedItems = new(lifetime, () => [.. Values.Where(static item => !item.IsEquipped)]);
    }
    public IReadOnlyList<ReceivedItemModel> EquippedItems => equippedItems.Value;
    public IReadOnlyList<ReceivedItemModel> NotEquippedItems => notEquippedItems.Value;
}
