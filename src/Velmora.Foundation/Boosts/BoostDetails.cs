using Velmora.Numerics;

namespace Velmora.Boosts;

/// <summary>What each boost adds to a value, for players who want to know. It is computed anew whenever somebody goes through it.</summary>
public sealed class BoostDetails(Func<IEnumerable<BoostDetails.Item>> enumerate)
{
    /// <summary>The contributions as they are now, in the order in which the boosts came.</summary>
    public IEnumerable<Item> EnumerateAll() => enumerate();

    /// <summary>One contribution. Percent are given as a share: 0.1 stands for 10 %.</summary>
    public readonly record struct Item(BoostType Type, BigDouble Value, BoostInfo Info);
}
