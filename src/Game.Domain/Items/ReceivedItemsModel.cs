/*
 * Builds the views of the owned equipment that screens and commands read: worn and unworn items,
 * the marked ones and their summed price. The constructor sets these up as computed values over
 * the items, so they follow from the slot key and the delete mark of each item and are not stored
 * in the save.
 */
namespace Game.Domain.Items;

/// <summary>The equipment that the player owns.</summary>
public sealed class ReceivedItemsModel : KeyedMultiInstanceModel<ItemDef, ReceivedItemData, ReceivedItemModel>
{
    readonly Computed<IReadOnlyList<ReceivedItemModel>> equippedItems;
    readonly Computed<IReadOnlyList<ReceivedItemModel>> notEquippedItems;
    readonly Computed<bool> canDismantle;
    readonly Computed<OrderedDictionary<string, BigDouble>> priceOfMarkedToDelete;

    /// <summary>
    /// The last argument to the base tells which definition a record belongs to; several records
    /// may share one key.
    /// </summary>
    public ReceivedItemsModel(Lifetime lifetime, LookupCollection<ItemDef> defs, GameData gameData)
        : base(lifetime, defs, gameData.ReceivedItems.ReceivedItemsByGuid, static record => record.Key.Value)
    {
        equippedItems = new(lifetime, () => [.. Values.Where(static item => item.IsEquipped)]);
        notEquippedItems = new(lifetime, () => [.. Values.Where(static item => !item.IsEquipped)]);
        // A worn item does not count here even if it is marked, whereas MarkedToDelete and the
        // price include it.
        canDismantle = new(lifetime, () => NotEquippedItems.Any(static item => item.IsMarkedToDelete));
        priceOfMarkedToDelete = new(lifetime, SumUpReturnedPrices);
    }

    public IReadOnlyList<ReceivedItemModel> EquippedItems => equippedItems.Value;
    public IReadOnlyList<ReceivedItemModel> NotEquippedItems => notEquippedItems.Value;

    /// <summary>Whether anything that nobody wears is to be taken apart.</summary>
    public bool CanDismantle => canDismantle.Value;

    /// <summary>The items that are to be taken apart.</summary>
    public IReadOnlyList<string> GuidsMarkedToDelete => [.. MarkedToDelete.Select(static item => item.Guid)];

    /// <summary>What the player gets for taking them apart, by currency.</summary>
    public IReadOnlyDictionary<string, BigDouble> PriceOfMarkedToDelete => priceOfMarkedToDelete.Value;

    /// <summary>
    /// Evaluated anew on each enumeration, so copy it before removing items or changing marks.
    /// </summary>
    internal IEnumerable<ReceivedItemModel> MarkedToDelete => Values.Where(static item => item.IsMarkedToDelete);

    /// <summary>Ends the previews of all stats.</summary>
    public void EndPreviews()
    {
        foreach (var item in Values)
            foreach (var stat in item.Stats)
                stat.PreviewLvlIncrement = 0;
    }

    /// <summary>
    /// Adds up by currency: two marked items that return 10 and 5 of the same currency give one
    /// entry of 15. A currency met for the first time starts from the default value, and no marked
    /// items give an empty dictionary.
    /// </summary>
    OrderedDictionary<string, BigDouble> SumUpReturnedPrices()
    {
        var sums = new OrderedDictionary<string, BigDouble>();
        foreach (var (currencyKey, amount) in MarkedToDelete.SelectMany(static item => item.ReturnedPrice))
            sums[currencyKey] = sums.GetValueOrDefault(currencyKey) + amount;
        return sums;
    }
}
