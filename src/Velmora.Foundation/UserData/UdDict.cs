using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Engine.Reactive;
using MessagePack;

namespace Velmora.UserData;

/// <summary>Saved records by key, in the order in which they were made. Records come and go only inside a transaction.</summary>
public sealed class UdDict<T>(UdArgs args, Func<UdArgs, T> factory) : UdBranch(args), IEnumerable<T> where T : UdObjectBase
{
    readonly OrderedDictionary<string, T> records = new(StringComparer.Ordinal);

    // Keys that came or went since the last commit, with the record that went last.
    readonly Dictionary<string, T?> modifications = new(StringComparer.Ordinal);
    int lastOrder;

    // How many records were taken out so far.
    internal int Removals { get; private set; }

    /// <summary>Number of records.</summary>
    public int Count => Tracked().Count;

    /// <summary>The record under a key; a missing one is an error.</summary>
    public T this[string key] => Get(key);

    /// <summary>Whether there is a record under the key.</summary>
    public bool ContainsKey(string key) => Tracked().ContainsKey(key);

    /// <summary>Whether there is a record under this record's key.</summary>
    public bool Contains(T record) => ContainsKey(record.MyKey);

    /// <summary>Finds a record.</summary>
    public bool TryGetValue(string key, [MaybeNullWhen(false)] out T record) => Tracked().TryGetValue(key, out record);

    /// <summary>The record under a key; a missing one is an error.</summary>
    public T Get(string key) =>
        TryGetValue(key, out var record) ? record : throw new KeyNotFoundException($"There is no {typeof(T).Name} '{key}' in '{MyKey}' of {MyParent!.GetType().Name}");

    /// <summary>The record under a key, made if it is missing.</summary>
    public T GetOrCreate(string key, out bool created)
    {
        created = !TryGetValue(key, out var record);
        return record ?? Create(key);
    }

    /// <summary>Makes the record of a new key.</summary>
    public T Create(string key)
    {
        AssertTransactionActive();
        if (records.ContainsKey(key))
            throw new ArgumentException("item with same key already exist");
        using var _ = Untracked.Scope();
        var record = Add(key);
        modifications[key] = null;
        MarkModified();
        return record;
    }

    /// <summary>Takes out the record under a key, if there is one.</summary>
    public bool Remove(string key)
    {
        AssertTransactionActive();
        if (!records.Remove(key, out var record))
            return false;
        Release(record);
        Removals++;
        modifications[key] = record;
        MarkModified();
        return true;
    }

    /// <summary>Takes out the record under this record's key, if there is one.</summary>
    public bool Remove(T record) => Remove(record.MyKey);

    /// <summary>The records in order.</summary>
    public OrderedDictionary<string, T>.ValueCollection.Enumerator GetEnumerator() => Tracked().Values.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <inheritdoc/>
    public override void Serialize(ref MessagePackWriter writer, MessagePackSerializerOptions options)
    {
        writer.WriteMapHeader(records.Count);
        foreach (var (key, record) in records)
        {
            writer.Write(key);
            record.Serialize(ref writer, options);
        }
    }

    /// <summary>Takes over what was written. Records that are missing there stay as they are.</summary>
    public override void Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        options.Security.DepthStep(ref reader);
        var count = reader.ReadMapHeader();
        for (var i = 0; i < count; i++)
        {
            var key = reader.ReadString() ?? throw new MessagePackSerializationException($"A record in '{MyKey}' has no key");
            if (!records.TryGetValue(key, out var record))
                record = Add(key);
            if (!reader.TryReadNil())
                record.Deserialize(ref reader, options);
        }
        reader.Depth--;
    }

    /// <inheritdoc/>
    public override void RecordChangeSet(UdDataChangeSet changeSet)
    {
        foreach (var (key, removed) in modifications)
            if (records.TryGetValue(key, out var record))
                changeSet.Update(record);
            else
                changeSet.Delete(removed!);
        base.RecordChangeSet(changeSet);
    }

    /// <inheritdoc/>
    public override void FlushAndClearModifications()
    {
        modifications.Clear();
        base.FlushAndClearModifications();
    }

    // The records that came after the one with this order.
    internal List<T> GetNewerThan(int order)
    {
        var first = records.Count;
        while (first > 0 && records.GetAt(first - 1).Value.Order > order)
            first--;
        var newer = new List<T>(records.Count - first);
        for (; first < records.Count; first++)
            newer.Add(records.GetAt(first).Value);
        return newer;
    }

    T Add(string key)
    {
        var record = factory(new UdArgs(this, key));
        record.Order = ++lastOrder;
        records.Add(key, record);
        return record;
    }

    OrderedDictionary<string, T> Tracked()
    {
        Track();
        return records;
    }
}
