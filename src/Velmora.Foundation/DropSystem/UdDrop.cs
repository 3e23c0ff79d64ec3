using Velmora.UserData;

namespace Velmora.DropSystem;

/// <summary>A reward that waits to be opened.</summary>
public sealed class UdDrop : UdObject
{
    /// <summary>A reward that is about to be set.</summary>
    public UdDrop(UdArgs args) : base(args)
    {
        Drop = Child("drop");
        Index = Child("ind");
        SourceType = Child("src_type");
        SourceName = Child("src_name");
        SourceKey = Child("src_key");
    }

    /// <summary>What tells this reward from all others.</summary>
    public string Guid => MyKey;

    /// <summary>The reward.</summary>
    public UdValue<Drop> Drop { get; }

    /// <summary>Its place in the queue.</summary>
    public UdValue<int> Index { get; }

    /// <summary>How the player came by it, as the number of a <see cref="DropSourceType"/>.</summary>
    public UdValue<int> SourceType { get; }

    /// <summary>What it was given for, in words.</summary>
    public UdValue<string> SourceName { get; }

    /// <summary>The key of what it was given for.</summary>
    public UdValue<string> SourceKey { get; }

    internal void Set(Drop drop, int index, DropSourceType sourceType, string sourceName, string sourceKey)
    {
        Drop.Value = drop;
        Index.Value = index;
        SourceType.Value = (int)sourceType;
        SourceName.Value = sourceName;
        SourceKey.Value = sourceKey;
    }
}
