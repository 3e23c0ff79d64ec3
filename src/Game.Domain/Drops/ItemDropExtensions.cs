using Velmora.DropSystem;

namespace Game.Domain.Drops;

public static class ItemDropExtensions
{
    /// <summary>The rarity of the item that a reward brings. It stands in the place of an amount; one that doesn't exist counts as common.</summary>
    public static ItemsRarity GetItemRarity(this Drop item) =>
        (ItemsRarity)DropUtils.AmountOf(item).RoundToIntUnsafe() is var rarity && Enum.IsDefined(rarity) ? rarity : ItemsRarity.Common;
}
