using System.Buffers;
using MessagePack;

namespace Velmora.UserData;

/// <summary>Nothing in this game uses it. Lists changes for programs, as MessagePack:
/// ["add", key, key, value] for what changed or came, ["del", key, key, nil] for what went.</summary>
public sealed class UdMessagePackDataChangeSet(MessagePackSerializerOptions options) : UdDataChangeSet
{
    readonly ArrayBufferWriter<byte> entries = new();
    int count;

    /// <inheritdoc/>
    public override void Update(UdObjectBase node)
    {
        var writer = BeginEntry("add", node);
        node.Serialize(ref writer, options);
        writer.Flush();
    }

    /// <inheritdoc/>
    public override void Delete(UdObjectBase node)
    {
        var writer = BeginEntry("del", node);
        writer.WriteNil();
        writer.Flush();
    }

    /// <summary>Writes the list so far.</summary>
    public void WriteTo(IBufferWriter<byte> output)
    {
        var writer = new MessagePackWriter(output);
        writer.WriteArrayHeader(count);
        writer.WriteRaw(entries.WrittenSpan);
        writer.Flush();
    }

    MessagePackWriter BeginEntry(string kind, UdObjectBase node)
    {
        count++;
        var path = PathTo(node);
        var writer = new MessagePackWriter(entries);
        writer.WriteArrayHeader(path.Count + 2);
        writer.Write(kind);
        foreach (var key in path)
            writer.Write(key);
        return writer;
    }
}
