using System.Collections;
using System.Diagnostics.CodeAnalysis;
using MessagePack;

namespace Velmora.UserData;

/// <summary>A saved table of plain values by key. It is read at any time and changed only inside a transaction.</summary>
public sealed class UdDictValue<T>(UdArgs args, Dictionary<string, T> initialValue) : UdObjectBase(args), IEnumerable<KeyValuePair<string, T>>
{
    Dictionary<string, T> items = initialValue;

    /// <summary>Makes an empty table.</summary>
    public UdDictValue(UdArgs args) : this(args, []) { }

    /// <summary>Number of values.</summary>
    public int Count => AsDictionary().Count;

    /// <summary>All keys.</summary>
    public Dictionary<string, T>.KeyCollection Keys => AsDictionary().Keys;

    /// <summary>All values.</summary>
    public Dictionary<string, T>.ValueCollection Values => AsDictionary().Values;

    /// <summary>A value by its key. Reading a missing one is an error, setting it adds it.</summary>
    public T this[string key]
    {
        get => AsDictionary()[key];
        set
        {
            AssertTransactionActive();
            items[key] = value;
            MarkModified();
        }
    }

    /// <summary>Lets a record declare a field as Child(key).</summary>
    public static implicit operator UdDictValue<T>(UdArgs args) => new(args);

    /// <summary>The table itself. Call Dirty after changing it.</summary>
    public Dictionary<string, T> AsDictionary()
    {
        Track();
        return items;
    }

    /// <summary>Finds a value.</summary>
    public bool TryGetValue(string key, [MaybeNullWhen(false)] out T item) => AsDictionary().TryGetValue(key, out item);

    /// <summary>Whether there is a value under the key.</summary>
    public bool ContainsKey(string key) => AsDictionary().ContainsKey(key);

    /// <summary>Whether the value stands under any key.</summary>
    public bool ContainsValue(T item) => AsDictionary().ContainsValue(item);

    /// <summary>Adds a value under a new key.</summary>
    public void Add(string key, T item)
    {
        AssertTransactionActive();
        items.Add(key, item);
        MarkModified();
    }

    /// <summary>Takes out the value under a key, if there is one.</summary>
    public bool Remove(string key)
    {
        AssertTransactionActive();
        var removed = items.Remove(key);
        MarkModified();
        return removed;
    }

    /// <summary>Takes out all values.</summary>
    public void Clear()
    {
        AssertTransactionActive();
        items.Clear();
        MarkModified();
    }

    /// <summary>Tells that the table itself was changed.</summary>
    public void Dirty() => MarkModified();

    /// <summary>The keys with their values.</summary>
    public Dictionary<string, T>.Enumerator GetEnumerator() => AsDictionary().GetEnumerator();

    IEnumerator<KeyValuePair<string, T>> IEnumerable<KeyValuePair<string, T>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <inheritdoc/>
    public override void Serialize(ref MessagePackWriter writer, MessagePackSerializerOptions options) =>
        options.Resolver.GetFormatterWithVerify<Dictionary<string, T>>().Serialize(ref writer, items, options);

    /// <inheritdoc/>
    public override void Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        items = options.Resolver.GetFormatterWithVerify<Dictionary<string, T>?>().Deserialize(ref reader, options) ?? [];
}
