using System.Collections;
using MessagePack;

namespace Velmora.UserData;

/// <summary>A saved list of plain values. It is read at any time and changed only inside a transaction.</summary>
public sealed class UdListValue<T>(UdArgs args, List<T> initialValue) : UdObjectBase(args), IReadOnlyList<T>
{
    List<T> items = initialValue;

    /// <summary>Makes an empty list.</summary>
    public UdListValue(UdArgs args) : this(args, []) { }

    /// <summary>Number of items.</summary>
    public int Count => AsList().Count;

    /// <summary>An item by its place.</summary>
    public T this[int index]
    {
        get => AsList()[index];
        set
        {
            AssertTransactionActive();
            items[index] = value;
            MarkModified();
        }
    }

    /// <summary>Lets a record declare a field as Child(key).</summary>
    public static implicit operator UdListValue<T>(UdArgs args) => new(args);

    /// <summary>The list itself. Call Dirty after changing it.</summary>
    public List<T> AsList()
    {
        Track();
        return items;
    }

    /// <summary>The first place of an item from an index on, or -1.</summary>
    public int IndexOf(T item, int index = 0) => AsList().IndexOf(item, index);

    /// <summary>Whether the item is in the list.</summary>
    public bool Contains(T item) => AsList().Contains(item);

    /// <summary>Appends an item.</summary>
    public void Add(T item)
    {
        AssertTransactionActive();
        items.Add(item);
        MarkModified();
    }

    /// <summary>Appends items.</summary>
    public void AddRange(IEnumerable<T> added)
    {
        AssertTransactionActive();
        items.AddRange(added);
        MarkModified();
    }

    /// <summary>Puts an item in front of the one at a place.</summary>
    public void Insert(int index, T item)
    {
        AssertTransactionActive();
        items.Insert(index, item);
        MarkModified();
    }

    /// <summary>Takes the first such item out, if there is one.</summary>
    public bool Remove(T item)
    {
        AssertTransactionActive();
        var removed = items.Remove(item);
        MarkModified();
        return removed;
    }

    /// <summary>Takes out the item at a place.</summary>
    public void RemoveAt(int index)
    {
        AssertTransactionActive();
        items.RemoveAt(index);
        MarkModified();
    }

    /// <summary>Takes out all items.</summary>
    public void Clear()
    {
        AssertTransactionActive();
        items.Clear();
        MarkModified();
    }

    /// <summary>Tells that the list itself was changed.</summary>
    public void Dirty() => MarkModified();

    /// <summary>The items in order.</summary>
    public List<T>.Enumerator GetEnumerator() => AsList().GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <inheritdoc/>
    public override void Serialize(ref MessagePackWriter writer, MessagePackSerializerOptions options) =>
        options.Resolver.GetFormatterWithVerify<List<T>>().Serialize(ref writer, items, options);

    /// <inheritdoc/>
    public override void Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        items = options.Resolver.GetFormatterWithVerify<List<T>?>().Deserialize(ref reader, options) ?? [];
}
