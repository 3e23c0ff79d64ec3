using Engine.Assets;
using Engine.Audio.Recipes;

namespace Engine.Audio.Music;

/// <summary>A chord such as "Dm9" or "C/E", as half-tones above its root.</summary>
sealed record Chord
{
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7, 12],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["sus"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["7sus"] = [0, 5, 7, 10],
        ["9"] = [0, 4, 7, 10, 14],
        ["m9"] = [0, 3, 7, 10, 14],
        ["maj9"] = [0, 4, 7, 11, 14],
        ["9sus"] = [0, 5, 7, 10, 14],
        ["13"] = [0, 4, 10, 14, 21],
        ["7b9"] = [0, 4, 7, 10, 13],
        ["m7b5"] = [0, 3, 6, 10],
        ["dim7"] = [0, 3, 6, 9],
    };

    readonly int[] steps;

    Chord(int root, int bass, int[] steps) => (Root, Bass, this.steps) = (root, bass, steps);

    /// <summary>0 for C up to 11 for B.</summary>
    public int Root { get; }

    public int Bass { get; }

    /// <summary>The tones for instruments that play chords.</summary>
    // The bass has the root, so rich chords leave it out.
    public int[] Tones => [.. steps[(steps.Length > 4 ? 1 : 0)..].Select(step => (Root + step) % 12).Distinct()];

    public static Chord Parse(string text)
    {
        var parts = text.Split('/');
        var accidental = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : Math.Min(parts[0].Length, 1);
        var root = Quantity.PitchClass(parts[0][..accidental]);
        var kind = parts[0][accidental..];
        return Kinds.TryGetValue(kind, out var steps)
            ? new Chord(root, parts.Length > 1 ? Quantity.PitchClass(parts[1]) : root, steps)
            : throw new FormatException($"the chord '{text}' is not known{Suggestion.For(kind, Kinds.Keys)}");
    }

    /// <summary>Half-tones above the root of the chord's third, fifth, seventh and so on; 8 is the octave.</summary>
    public int Degree(int degree) => degree switch
    {
        1 => 0,
        3 => steps[1] % 12,
        5 => steps.FirstOrDefault(step => step is 6 or 7, 7),
        7 => steps.FirstOrDefault(step => step is 9 or 10 or 11, 12),
        9 => 14,
        _ => 12,
    };
}
