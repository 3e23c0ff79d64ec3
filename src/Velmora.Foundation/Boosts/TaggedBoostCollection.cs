using Velmora.Numerics;

namespace Velmora.Boosts;

/// <summary>The same parameters as they are against a tag. Boosts without tags count against all.</summary>
/// <remarks>The selector gives the tags of a boost, or nothing for one that has none.</remarks>
public sealed class TaggedBoostCollection<TKey>(BoostCollection<TKey> boosts, Func<BoostInfo, List<BoostTag>?> tagSelector) where TKey : struct, Enum
{
    Dictionary<(TKey, BoostTag), BoostValue>? values;

    /// <summary>The parameters without regard to tags.</summary>
    public BoostCollection<TKey> Boosts => boosts;

    /// <summary>The value of a parameter against a tag.</summary>
    public BigDouble Get(TKey key, BoostTag tag) => HasTags(key) ? GetOrCreateBoostValue(key, tag).Value : boosts.GetValue(key);

    /// <summary>Whether any boost acts on a parameter against a tag.</summary>
    public bool HasAnyBoost(TKey key, BoostTag tag) => GetOrCreateBoostValue(key, tag).HasAnyBoost;

    /// <summary>What the value of a parameter against a tag is made of.</summary>
    public BoostDetails CreateDetails(TKey key, BoostTag tag) => GetOrCreateBoostValue(key, tag).Details;

    /// <summary>Every tag against which some boost of a parameter counts, once each.</summary>
    public IEnumerable<BoostTag> EnumerateAllTags(TKey key) => boosts.Get(key).List.SelectMany(data => tagSelector(data.Info) ?? []).Distinct();

    // Few parameters have any, and without them all tags have the same value.
    bool HasTags(TKey key)
    {
        for (var layer = boosts.Find(key); layer != null; layer = layer.Shared)
            foreach (var data in layer.List)
                if (tagSelector(data.Info) != null)
                    return true;
        return false;
    }

    BoostValue GetOrCreateBoostValue(TKey key, BoostTag tag) => values != null && values.TryGetValue((key, tag), out var value) ? value : CreateBoostValue(key, tag);

    // Apart from its caller, which runs often: the closure would be made at every call.
    BoostValue CreateBoostValue(TKey key, BoostTag tag) =>
        (values ??= [])[(key, tag)] = boosts.Get(key).CreateFilteredValue(info => tagSelector(info)?.Contains(tag) ?? true);
}
