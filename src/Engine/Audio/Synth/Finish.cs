/*
 * Turns the summed layers on a tape into the finished sound, in place. The constructor parses all
 * settings, so a malformed pair fails there and not while a sound is made; without a line only the
 * 30 Hz high-pass is left. Apply shapes each side by itself, then lets echo and room lengthen the
 * tape. The room comes last and therefore answers the echoes as well.
 */
using Engine.Audio.Recipes;

namespace Engine.Audio.Synth;

/// <summary>What happens to the sum of all layers, in this order: filters, drive, tone, echo, room.</summary>
sealed class Finish(RecipeLine? line)
{
    // Walls swallow the highs.
    const float EchoCutoff = 2200;

    readonly float high = line?.Number("hp", 30) ?? 30;
    readonly float low = line?.Number("lp", 0) ?? 0;
    readonly float drive = line?.Number("drive", 0) ?? 0;
    readonly (float Hz, float Decibels)[] tone = Pairs(line, "tone");
    readonly (float Seconds, float Level)[] echo = Pairs(line, "echo");
    /// <summary>
    /// Null means no room, and Apply then skips the reverberation and its longer tape.
    /// </summary>
    readonly (string Name, float Level)? room = line?.Setting("room", "") is { Length: > 0 } text ? line.Read("room", text, ReadRoom) : null;

    public void Apply(Tape tape)
    {
        // The drive must not depend on how many layers there are.
        var peak = tape.Peak;
        // One peak, measured before the filters, serves both sides. With a peak for each, the
        // drive would bend the quieter side as much as the louder one and shift the balance.
        Shape(tape.Left, peak);
        Shape(tape.Right, peak);
        foreach (var (seconds, level) in echo)
            Repeat(tape, (int)(seconds * SoundClip.Rate), level);
        if (room is { } space)
            Reverberate(tape, new Room(space.Name), space.Level);
    }

    void Shape(Span<float> wave, float peak)
    {
        Filter.Run(wave, high, 0.7f, FilterKind.High);
        if (low > 0)
            Filter.Run(wave, low, 0.7f, FilterKind.Low);
        if (drive > 0)
        {
            Waves.Scale(wave, 1 / peak);
            Shaper.Drive(wave, drive);
            Waves.Scale(wave, peak);
        }
        foreach (var (hz, decibels) in tone)
            Filter.Bell(wave, hz, decibels, 0.9f);
    }

    // One bounce off a wall: later, quieter and duller.
    static void Repeat(Tape tape, int delay, float level)
    {
        // The old length is kept, as only that much is repeated. Echoes run one after another on
        // the same tape, so a later one repeats the earlier: 100 ms at 0.5, then 300 ms at 0.25,
        // also gives a bounce at 400 ms and 0.125.
        var length = tape.Length;
        tape.Extend(length + delay);
        Repeat(tape.Left, length, delay, level);
        Repeat(tape.Right, length, delay, level);
    }

    static void Repeat(Span<float> wave, int length, int delay, float level)
    {
        // The copy is needed twice: the low-pass must not dull the direct sound, and where the
        // delay is shorter than the wave, adding the wave to itself would repeat the repeats.
        using var copy = new Scratch(length);
        wave[..length].CopyTo(copy.Span);
        Filter.Run(copy.Span, EchoCutoff, 0.7f, FilterKind.Low);
        Waves.Add(wave[delay..], copy.Span, level);
    }

    static void Reverberate(Tape tape, Room room, float level)
    {
        // The tape grows before its sides are read, so that the tail has somewhere to go.
        tape.Extend(tape.Length + (int)(room.Seconds * 0.8f * SoundClip.Rate));
        using var middle = new Scratch(tape.Length);
        // Waves.Add sums onto what is there, so the buffer has to start silent.
        middle.Span.Clear();
        Waves.Add(middle.Span, tape.Left, 0.5f);
        Waves.Add(middle.Span, tape.Right, 0.5f);
        room.Answer(middle.Span, tape.Left, tape.Right, level);
    }

    static (float, float)[] Pairs(RecipeLine? line, string key) =>
        line == null ? [] : [.. line.List(key).Select(pair => line.Read(key, pair, ReadPair))];

    static (float, float) ReadPair(string text) => text.Split(':') is [var first, var second]
        ? (Quantity.Parse(first), Quantity.Parse(second))
        : throw new FormatException($"'{text}' should be two values with a colon between them");

    static (string, float) ReadRoom(string text) => text.Split(':') is [var name, var level]
        ? (Room.Check(name), Quantity.Parse(level))
        : throw new FormatException($"'{text}' should be a room and its level, such as plate:.2");
}
