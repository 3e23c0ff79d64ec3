using Velmora.UserData;

namespace Velmora.DropSystem;

/// <summary>The rewards that the player has earned but not opened yet, in a queue.</summary>
public sealed class UdDropRepo : UdObject
{
    /// <summary>An empty queue.</summary>
    public UdDropRepo(UdArgs args) : base(args) => Dict = new UdDict<UdDrop>(Child("list"), static place => new UdDrop(place));

    /// <summary>The rewards by guid.</summary>
    public UdDict<UdDrop> Dict { get; }

    /// <summary>Whether nothing waits.</summary>
    public bool IsEmpty => Dict.Count == 0;

    /// <summary>The reward whose turn it is. An empty queue is an error.</summary>
    public UdDrop First => Dict.MinBy(drop => drop.Index.Value) ?? throw new InvalidOperationException("No drop waits in the queue");

    /// <summary>The reward with a guid; a missing one is an error.</summary>
    public UdDrop Get(string guid) => Dict.Get(guid);

    /// <summary>Whether a reward still waits.</summary>
    public bool Contains(string guid) => Dict.ContainsKey(guid);

    /// <summary>Takes a reward out of the queue; a missing one is an error.</summary>
    public UdDrop Dequeue(string guid)
    {
        var drop = Get(guid);
        Dict.Remove(drop);
        return drop;
    }

    internal void Enqueue(Drop drop, DropSourceType sourceType, string sourceName, string sourceKey)
    {
        var index = IsEmpty ? 0 : Dict.Max(queued => queued.Index.Value) + 1;
        Dict.Create(Guid.NewGuid().ToString()).Set(drop, index, sourceType, sourceName, sourceKey);
    }
}
