namespace Velmora.UserData;

/// <summary>Told by a commit what its transaction changed.</summary>
public abstract class UdDataChangeSet
{
    /// <summary>Keeps nothing of what it is told.</summary>
    public static UdDataChangeSet None { get; } = new UdNilDataChangeSet();

    /// <summary>A node was added or has a new value.</summary>
    public abstract void Update(UdObjectBase node);

    /// <summary>A node was taken out.</summary>
    public abstract void Delete(UdObjectBase node);

    /// <summary>The keys that lead from the top record down to a node.</summary>
    protected static IReadOnlyCollection<string> PathTo(UdObjectBase node)
    {
        var keys = new Stack<string>();
        for (; node.MyParent is { } parent and not UdRoot; node = parent)
            keys.Push(node.MyKey);
        return keys;
    }
}

sealed class UdNilDataChangeSet : UdDataChangeSet
{
    public override void Update(UdObjectBase node) { }

    public override void Delete(UdObjectBase node) { }
}
