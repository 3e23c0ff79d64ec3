using Velmora.Boosts;

namespace Game.Domain.Boosts;

/// A line of a screen that explains a parameter: what one source adds to it.
public readonly record struct BoostItemInfo(string StatKey, BoostDetails.Item Item, BoostOutputType OutputType)
{
    /// The lines of all parameters of an owner, in the order of their enumeration.
    public static IEnumerable<BoostItemInfo> Build<TKey>(Func<TKey, BoostOutputType> outputGetter, Func<BoostItemInfo, bool> filter, BoostCollection<TKey> collection)
        where TKey : struct, Enum =>
        from key in Enum.GetValues<TKey>()
        from item in collection.CreateDetails(key).EnumerateAll()
        let line = new BoostItemInfo(key.ToString(), item, outputGetter(key))
        where filter(line)
        select line;
}
