using System.Globalization;

namespace Engine.Audio.Recipes;

/// <summary>Numbers as an author writes them: 80ms, 1.2k, 5%, C5, F#3, -6.</summary>
static class Quantity
{
    // Half-tones above C; the gaps are the black keys.
    const string Octave = "C D EF G A B";

    public static float Parse(string text)
    {
        if (text.Length >= 2 && text[0] is >= 'A' and <= 'G')
            return Hz(Midi(text));
        var (digits, scale) = text switch
        {
            [.. var number, 'm', 's'] => (number, 0.001f),
            [.. var number, 's'] => (number, 1f),
            [.. var number, 'k'] => (number, 1000f),
            [.. var number, '%'] => (number, 0.01f),
            _ => (text, 1f),
        };
        if (!float.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
            throw new FormatException($"'{text}' is no number, time or note");
        return value * scale;
    }

    /// <summary>The number of a note such as "C4", which is 60.</summary>
    public static int Midi(string note) => note is [.. var name, >= '0' and <= '9' and var octave]
        ? HalfTones(name) + 12 * (octave - '0' + 1)
        : throw new FormatException($"'{note}' is no note such as C4 or F#3");

    /// <summary>Half-tones above C of a note without its octave, such as F# or Bb.</summary>
    public static int HalfTones(string name) => name switch
    {
        [>= 'A' and <= 'G' and var letter] => Octave.IndexOf(letter),
        [>= 'A' and <= 'G' and var letter, '#'] => Octave.IndexOf(letter) + 1,
        [>= 'A' and <= 'G' and var letter, 'b'] => Octave.IndexOf(letter) - 1,
        _ => throw new FormatException($"'{name}' is no note such as C, F# or Bb"),
    };

    /// <summary>0 for C up to 11 for B, whatever the octave.</summary>
    public static int PitchClass(string name) => (HalfTones(name) + 12) % 12;

    public static float Hz(float midi) => 440 * MathF.Pow(2, (midi - 69) / 12);
}
