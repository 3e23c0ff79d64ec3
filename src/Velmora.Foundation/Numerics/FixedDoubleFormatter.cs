/*
 * Writes a FixedDouble as its bare RawValue and rebuilds it through FromRaw from a 64-bit integer,
 * so both methods must keep the same format.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Velmora.Numerics;

/// <summary>Saves the raw value.</summary>
sealed class FixedDoubleFormatter : IMessagePackFormatter<FixedDouble>
{
    public void Serialize(ref MessagePackWriter writer, FixedDouble value, MessagePackSerializerOptions options) =>
        writer.Write(value.RawValue);

    public FixedDouble Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => FixedDouble.FromRaw(reader.ReadInt64());
}
