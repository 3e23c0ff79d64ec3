namespace Game.Domain.Items;

/// What all items of a kind have in common.
public sealed class SharedItemModel(Lifetime lifetime, ItemDef def, SharedItemData data) : Model<ItemDef, SharedItemData>(lifetime, def, data)
{
    public string Key => Def.key;
    public SlotType SlotType => Def.slotType;
    public string BaseStatKeys => Def.baseStatKeys;

    /// Draws the rarity of a new stat.
    public StatsRarity GetStatRarityChance() =>
        RandomUtils.GetRandomElementWithIntervals(Def.statRarityChances, static chance => chance.weight).rarity;

    /// How many stats an item has besides those that all of its kind have.
    public int CalculateAdditionalStatsCount(ItemsRarity rarity) => rarity switch
    {
        ItemsRarity.Rare or ItemsRarity.Epic => 1,
        ItemsRarity.Legendary => 2,
        _ => 0,
    };
}
