using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Velmora.Collections;

/// <summary>A definition table: its records by key and in the order in which they are written.</summary>
public sealed class LookupCollection<T> : IEnumerable<KeyValuePair<string, T>>
{
    readonly Func<T, string> keySelector;
    readonly Dictionary<string, T> lookup;

    /// <summary>A table of these records. Two records with one key are an error.</summary>
    public LookupCollection(List<T> items, Func<T, string> keySelector)
    {
        this.keySelector = keySelector;
        Items = items;
        lookup = new Dictionary<string, T>(items.Count);
        foreach (var item in items)
            lookup.Add(keySelector(item), item);
    }

    /// <summary>All records in the order in which they are written.</summary>
    public List<T> Items { get; }

    /// <summary>The record with a key. An unknown key is an error.</summary>
    public T Get(string key) =>
        lookup.TryGetValue(key, out var item) ? item : throw new InvalidOperationException($"No item with key '{key}' of type '{typeof(T).Name}'");

    /// <summary>Finds the record with a key. Without a key, as damaged saves may have it, there is none.</summary>
    public bool TryGet(string? key, [MaybeNullWhen(false)] out T item)
    {
        item = default;
        return key != null && lookup.TryGetValue(key, out item);
    }

    /// <summary>The same table with only those records that are wanted.</summary>
    public LookupCollection<T> Only(Func<T, bool> isWanted) => new([.. Items.Where(isWanted)], keySelector);

    /// <summary>The key of a record.</summary>
    public string GetKeyForItem(T item) => keySelector(item);

    /// <summary>Goes through keys and records in the order in which they are written.</summary>
    public Dictionary<string, T>.Enumerator GetEnumerator() => lookup.GetEnumerator();

    IEnumerator<KeyValuePair<string, T>> IEnumerable<KeyValuePair<string, T>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
