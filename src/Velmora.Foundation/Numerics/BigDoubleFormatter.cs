/*
 * Writes a number in one of two forms, and reading tells them apart by the type of the stored
 * token, so no extra marker is needed.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Velmora.Numerics;

/// <summary>Saves big numbers as doubles, and as text once they outgrow a float.</summary>
public sealed class BigDoubleFormatter : IMessagePackFormatter<BigDouble>
{
    /// <summary>The one instance.</summary>
    public static readonly BigDoubleFormatter Instance = new();

    static readonly BigDouble LargestFloat = float.MaxValue;

    BigDoubleFormatter() { }

    /// <inheritdoc/>
    public void Serialize(ref MessagePackWriter writer, BigDouble value, MessagePackSerializerOptions options)
    {
        // The size is compared, so large negative values become text too: 1e38 is written as a
        // double, 1e39 as "1E+39".
        if (BigDouble.Abs(value) < LargestFloat)
            writer.Write(value.ToDoubleUnsafe());
        else
            writer.Write(value.ToString());
    }

    /// <inheritdoc/>
    public BigDouble Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            throw new InvalidOperationException("typecode is null, struct not supported");
        // Both branches end in BigDouble.Create, which brings the mantissa back into its range.
        return reader.NextMessagePackType == MessagePackType.String ? BigDouble.Parse(reader.ReadString()!) : reader.ReadDouble();
    }
}
