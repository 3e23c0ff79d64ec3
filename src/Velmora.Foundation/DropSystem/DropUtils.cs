using Velmora.Numerics;

namespace Velmora.DropSystem;

/// <summary>Takes loot boxes apart and fills them.</summary>
public static class DropUtils
{
    /// <summary>The rewards themselves, out of all boxes within boxes.</summary>
    public static List<Drop> GetAllDrops(Drop drop)
    {
        var drops = new List<Drop>();
        Collect(drop, drops);
        return drops;
    }

    /// <summary>A single reward as it is, any other number of them in a box.</summary>
    public static Drop Combine(IReadOnlyCollection<Drop> drops, string itemType, string itemKey) =>
        drops.Count == 1 ? drops.First() : Drop.LootBox(itemType, itemKey, [.. drops]);

    /// <summary>How much a reward is, whichever kind of number says so. A box has no amount of its own.</summary>
    public static BigDouble AmountOf(Drop drop) => drop.AmountType switch
    {
        DropAmountType.Int => drop.IntAmount,
        DropAmountType.BigDouble => drop.BigDoubleAmount,
        _ => 0,
    };

    static void Collect(Drop drop, List<Drop> drops)
    {
        if (!drop.AmountTypeIs(DropAmountType.LootBox))
        {
            drops.Add(drop);
            return;
        }
        foreach (var inner in drop.LootBoxDrops)
            Collect(inner, drops);
    }
}
