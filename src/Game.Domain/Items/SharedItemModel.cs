namespace Game.Domain.Items;

/// <summary>What all items of a kind have in common.</summary>
public sealed class SharedItemModel(Lifetime lifetime, ItemDef def, SharedItemData data) : Model<ItemDef, SharedItemData>(lifetime, def, data)
{
    public string Key => Def.key;
    public SlotType SlotType => Def.slotType;
    public string BaseStatKeys => Def.baseStatKeys;

    /// <summary>Draws the rarity of a new stat.</summary>
    public StatsRarity GetStatRarityChance() =>
        RandomUtils.GetRandomElementWithIntervals(Def.statRarityChances, static chance => chance.weight).rarity;

    /// <summary>How many stats an item has besides those that all of its kind have.</summary>
    public int CalculateAdditionalStatsCount(ItemsRarity rarity) => rarity switch
    {
        ItemsRarity.Rare or ItemsRarity.Epic => 1,
        ItemsRarity.Legendary => 2,
        _ => 0,
    };
}
