using Velmora.Boosts;

namespace Game.Domain.Boosts;

/// <summary>A line of a screen that explains a parameter: what one source adds to it.</summary>
public readonly record struct BoostItemInfo(string StatKey, BoostDetails.Item Item, BoostOutputType OutputType)
{
    /// <summary>The lines of all parameters of an owner, in the order of their enumeration.</summary>
    public static IEnumerable<BoostItemInfo> Build<TKey>(Func<TKey, BoostOutputType> outputGetter, Func<BoostItemInfo, bool> filter, BoostCollection<TKey> collection)
        where TKey : struct, Enum =>
        from key in Enum.GetValues<TKey>()
        from item in collection.CreateDetails(key).EnumerateAll()
        let line = new BoostItemInfo(key.ToString(), item, outputGetter(key))
        where filter(line)
        select line;
}
