/*
 * Hands both directions to BigDoubleFormatter through the implicit conversions of
 * ProtectedBigDouble, so the saved form is that of a plain BigDouble and depends on that formatter
 * alone.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Velmora.Numerics;

/// <summary>Saves protected big numbers as plain ones.</summary>
sealed class ProtectedBigDoubleFormatter : IMessagePackFormatter<ProtectedBigDouble>
{
    public void Serialize(ref MessagePackWriter writer, ProtectedBigDouble value, MessagePackSerializerOptions options) =>
        BigDoubleFormatter.Instance.Serialize(ref writer, value, options);

    public ProtectedBigDouble Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        BigDoubleFormatter.Instance.Deserialize(ref reader, options);
}
