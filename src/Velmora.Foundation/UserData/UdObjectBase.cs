using Engine.Reactive;
using MessagePack;

namespace Velmora.UserData;

/// <summary>A node of the saved game. A computation that reads it runs again after it changed.</summary>
public abstract class UdObjectBase : Signal
{
    readonly UdRoot root;
    bool isModified;

    /// <summary>Makes a node at a place and announces it to the node above.</summary>
    protected UdObjectBase(UdArgs args)
    {
        MyParent = args.Parent;
        MyKey = args.Key;
        root = args.Parent.root;
        args.Parent.AddChild(this);
    }

    private protected UdObjectBase()
    {
        MyKey = "";
        root = (UdRoot)this;
    }

    /// <summary>Raised when a commit changed the node. No transaction is open at that moment.</summary>
    public event Action? SelfChanged;

    /// <summary>The node above; the root has none.</summary>
    public UdBranch? MyParent { get; }

    /// <summary>The key under the node above. The root and the record in it have an empty one.</summary>
    public string MyKey { get; }

    /// <summary>The place among the nodes beside this one.</summary>
    internal int Order { get; set; }

    /// <summary>Whether the node above knows that something changed here or further down.</summary>
    internal bool IsCommitExpected { get; set; }

    /// <summary>Writes the node as MessagePack.</summary>
    public abstract void Serialize(ref MessagePackWriter writer, MessagePackSerializerOptions options);

    /// <summary>Takes over what was written. Nobody is told.</summary>
    public abstract void Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options);

    /// <summary>Reports what changed since the last commit.</summary>
    public virtual void RecordChangeSet(UdDataChangeSet changeSet)
    {
        if (isModified)
            changeSet.Update(this);
    }

    /// <summary>Ends the changes of a transaction and tells whoever waits for them.</summary>
    public virtual void FlushAndClearModifications()
    {
        if (!isModified)
            return;
        isModified = false;
        Invalidate();
        SelfChanged?.Invoke();
    }

    /// <summary>The node as JSON.</summary>
    public override string ToString() => UdRoot.SerializeToJson(this);

    /// <summary>Refuses a change outside of a transaction. To be called before anything changes.</summary>
    protected void AssertTransactionActive()
    {
        if (!root.IsTransactionActive)
            throw new InvalidOperationException("Cannot modify user data outside of transaction");
    }

    /// <summary>Tells the readers of the node at once, and the commit later, that it changed.</summary>
    protected void MarkModified()
    {
        AssertTransactionActive();
        isModified = true;
        for (var node = this; !node.IsCommitExpected && node.MyParent != null; node = node.MyParent)
            node.MyParent.ExpectCommit(node);
        Invalidate();
    }
}
