/*
 * Writes only the int held by a ProtectedInt, with no wrapper around it; on reading, the implicit
 * conversion wraps the plain int again.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Velmora.Numerics;

/// <summary>Saves protected integers as plain ones.</summary>
sealed class ProtectedIntFormatter : IMessagePackFormatter<ProtectedInt>
{
    public void Serialize(ref MessagePackWriter writer, ProtectedInt value, MessagePackSerializerOptions options) =>
        writer.Write(value.Value);

    public ProtectedInt Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => reader.ReadInt32();
}
