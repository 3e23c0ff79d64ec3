namespace Velmora.UI;

/// <summary>Parts of views under keys, so that code reaches them without knowing the views.</summary>
sealed class KeyedRegistry<TKey, TPart> where TKey : notnull
{
    readonly Dictionary<TKey, List<TPart>> parts = [];

    /// <summary>In the order in which they came. The list changes when parts come or go.</summary>
    public IReadOnlyList<TPart> this[TKey key] => parts.TryGetValue(key, out var found) ? found : [];

    /// <summary>False if the part is there already.</summary>
    public bool Add(TKey key, TPart part)
    {
        if (!parts.TryGetValue(key, out var sameKey))
            parts[key] = sameKey = [];
        if (sameKey.Contains(part))
            return false;
        sameKey.Add(part);
        return true;
    }

    /// <summary>False if the part is not there.</summary>
    public bool Remove(TKey key, TPart part)
    {
        if (!parts.TryGetValue(key, out var sameKey) || !sameKey.Remove(part))
            return false;
        if (sameKey.Count == 0)
            parts.Remove(key); // many keys name an item that never comes again
        return true;
    }

    public void Clear() => parts.Clear();
}
