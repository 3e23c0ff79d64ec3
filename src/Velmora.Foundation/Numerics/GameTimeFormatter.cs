/*
 * Writes a GameTime as a MessagePack timestamp and reads it back through DateTime; the format
 * holds universal time, so a loaded moment is in UTC.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Velmora.Numerics;

/// <summary>Saves moments as timestamps.</summary>
sealed class GameTimeFormatter : IMessagePackFormatter<GameTime>
{
    public void Serialize(ref MessagePackWriter writer, GameTime value, MessagePackSerializerOptions options) =>
        writer.Write(value.ToDateTime());

    public GameTime Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => new(reader.ReadDateTime());
}
