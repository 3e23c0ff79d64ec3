namespace Velmora.UserData;

/// <summary>A node with nodes below it. It knows which of them changed, so a commit costs what changed and not what is saved.</summary>
public abstract class UdBranch : UdObjectBase
{
    const int Released = -1;

    static readonly Comparison<UdObjectBase> InOrder = (left, right) => left.Order.CompareTo(right.Order);

    readonly List<UdObjectBase> changed = [];

    /// <summary>Makes a branch at a place.</summary>
    protected UdBranch(UdArgs args) : base(args) { }

    private protected UdBranch() { }

    /// <summary>Reports what changed below, in the order of the saved game.</summary>
    public override void RecordChangeSet(UdDataChangeSet changeSet)
    {
        changed.Sort(InOrder);
        foreach (var child in changed)
            if (child.Order != Released)
                child.RecordChangeSet(changeSet);
    }

    /// <summary>Ends the changes made here and below, in the order of the saved game.</summary>
    public override void FlushAndClearModifications()
    {
        base.FlushAndClearModifications();
        changed.Sort(InOrder);
        // A listener may run a command. Its commit goes through this list as well and empties it.
        for (var i = 0; i < changed.Count; i++)
            if (changed[i].Order != Released)
                changed[i].FlushAndClearModifications();
        foreach (var child in changed)
            child.IsCommitExpected = false;
        changed.Clear();
    }

    /// <summary>Called by a node that is being made for a place here.</summary>
    protected internal virtual void AddChild(UdObjectBase child) { }

    /// <summary>Lets go of a node that was taken out of the saved game: commits pass it over.</summary>
    private protected static void Release(UdObjectBase child) => child.Order = Released;

    internal void ExpectCommit(UdObjectBase child)
    {
        child.IsCommitExpected = true;
        changed.Add(child);
    }
}
