using System.Buffers;
using System.Security.Cryptography;
using Engine.Hosting;
using Engine.Reactive;
using MessagePack;

namespace Velmora.UserData;

// The saved game as a document: its format, a salt, the time, the records, and a check over them that tells damage.
public abstract partial class UdRoot
{
    const int Format = 2;
    const string HASH_SALT = "street.hold.9f2c7be41d06";

    // The records are written here first, because the check needs their bytes.
    readonly ArrayBufferWriter<byte> content = new();

    /// <summary>How saved games are written and read when nothing else is asked for.</summary>
    public static MessagePackSerializerOptions Options => MessagePackSerializer.DefaultOptions;

    /// <summary>What was found in the document that the game was read from.</summary>
    public UdDocumentState State { get; private set; }

    private protected abstract UdObjectBase Record { get; }

    /// <summary>Writes a whole game, or a node of it.</summary>
    public static void Serialize(UdObjectBase node, IBufferWriter<byte> output, MessagePackSerializerOptions? options = null)
    {
        var writer = new MessagePackWriter(output);
        node.Serialize(ref writer, options ?? Options);
        writer.Flush();
    }

    /// <summary>Reads a whole game. Damage that leaves nothing to read is an exception.</summary>
    public static UdRoot<T> FromMemory<T>(Func<UdArgs, T> factory, ReadOnlyMemory<byte> input, MessagePackSerializerOptions? options = null) where T : UdObjectBase
    {
        using var _ = Untracked.Scope();
        var root = new UdRoot<T>(factory);
        var reader = new MessagePackReader(input);
        root.Deserialize(ref reader, options ?? Options);
        return root;
    }

    /// <summary>A game or a node of it as JSON.</summary>
    public static string SerializeToJson(UdObjectBase node, MessagePackSerializerOptions? options = null)
    {
        var output = new ArrayBufferWriter<byte>();
        Serialize(node, output, options);
        return MessagePackSerializer.ConvertToJson(output.WrittenMemory);
    }

    /// <inheritdoc/>
    public sealed override void Serialize(ref MessagePackWriter writer, MessagePackSerializerOptions options)
    {
        var salt = Random.Shared.Next(int.MinValue, int.MaxValue);
        content.ResetWrittenCount();
        var records = new MessagePackWriter(content);
        Record.Serialize(ref records, options);
        records.Flush();

        writer.WriteMapHeader(5);
        writer.Write("version");
        writer.WriteInt32(Format);
        writer.Write("salt");
        writer.WriteInt64(salt);
        writer.Write("time");
        writer.Write(DateTime.UtcNow);
        writer.Write("data");
        writer.WriteRaw(content.WrittenSpan);
        writer.Write("hash");
        writer.Write(Hash(salt));
    }

    /// <inheritdoc/>
    public sealed override void Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return;

        string? expected = null;
        string? actual = null;
        var salt = 0;
        options.Security.DepthStep(ref reader);
        var count = reader.ReadMapHeader();
        for (var i = 0; i < count; i++)
            switch (reader.ReadString())
            {
                case "hash":
                    expected = reader.ReadString();
                    break;
                case "salt":
                    salt = reader.ReadInt32();
                    break;
                case "data":
                    if (reader.TryReadNil())
                        break;
                    var start = reader.Position;
                    Record.Deserialize(ref reader, options);
                    content.ResetWrittenCount();
                    foreach (var part in reader.Sequence.Slice(start, reader.Position))
                        content.Write(part.Span);
                    actual = Hash(salt);
                    break;
                default:
                    reader.Skip();
                    break;
            }
        reader.Depth--;

        State = actual == null ? UdDocumentState.Empty : actual == expected ? UdDocumentState.Intact : UdDocumentState.Damaged;
        if (expected == null)
            Log.Error("UdRoot - No hash in input stream");
        else if (State != UdDocumentState.Intact)
            Log.Error("UdRoot - Hash mismatch");
    }

    // Adds the salts to the content and makes the text of the digest: "0F-A2-...".
    string Hash(int salt)
    {
        var writer = new MessagePackWriter(content);
        writer.Write(HASH_SALT);
        writer.Write(salt);
        writer.Flush();

        var digest = new byte[MD5.HashSizeInBytes];
        try
        {
            MD5.HashData(content.WrittenSpan, digest);
        }
        catch (CryptographicException)
        {
            // Some machines forbid MD5. The player must be able to save there too.
            Log.Error("UdRoot - Failed to calculate MD5");
        }
        return BitConverter.ToString(digest);
    }
}
