using MessagePack;

namespace Velmora.UserData;

/// <summary>A saved record. Its constructor makes all its fields, each from Child(key); their order is the order in the file.</summary>
public abstract class UdObject(UdArgs args) : UdBranch(args)
{
    // Battles make small records by the hundred.
    const int UsualCount = 5;

    readonly List<UdObjectBase> children = new(UsualCount);

    /// <inheritdoc/>
    public override void Serialize(ref MessagePackWriter writer, MessagePackSerializerOptions options)
    {
        writer.WriteMapHeader(children.Count);
        foreach (var child in children)
        {
            writer.Write(child.MyKey);
            child.Serialize(ref writer, options);
        }
    }

    /// <summary>Takes over what was written. Fields that are missing there keep their values, unknown ones are passed over.</summary>
    public override void Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        options.Security.DepthStep(ref reader);
        var count = reader.ReadMapHeader();
        for (var i = 0; i < count; i++)
            if (TryGetChild(reader.ReadString()) is { } child)
                child.Deserialize(ref reader, options);
            else
                reader.Skip();
        reader.Depth--;
    }

    /// <summary>The place of a field in this record.</summary>
    protected UdArgs Child(string key) => new(this, key);

    /// <inheritdoc/>
    protected internal override void AddChild(UdObjectBase child)
    {
        if (TryGetChild(child.MyKey) != null)
            throw new UdDuplicatedPropertyKeyException($"Duplicated key '{child.MyKey}' in {GetType().FullName}");
        child.Order = children.Count;
        children.Add(child);
    }

    UdObjectBase? TryGetChild(string? key)
    {
        foreach (var child in children)
            if (child.MyKey == key)
                return child;
        return null;
    }
}
