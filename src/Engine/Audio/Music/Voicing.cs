namespace Engine.Audio.Music;

/// <summary>Lays out chords so that each voice moves as little as it can to the next chord.</summary>
static class Voicing
{
    // Half-tones from the lowest to the highest voice.
    const int Range = 17;

    // Below G3 close tones are mud.
    const int LowRegister = 55;

    public static int[] Next(Chord chord, int[] previous, int lowest) => Layouts(chord.Tones, lowest).MinBy(layout => Cost(layout, previous, lowest))!;

    // Every tone may stand in its first octave above the lowest note or one higher.
    static IEnumerable<int[]> Layouts(int[] tones, int lowest)
    {
        for (var choice = 0; choice < 1 << tones.Length; choice++)
        {
            var layout = tones.Select((tone, i) => lowest + (tone - lowest % 12 + 12) % 12 + ((choice >> i & 1) != 0 ? 12 : 0)).Order().ToArray();
            if (layout[^1] - lowest <= Range)
                yield return layout;
        }
    }

    static float Cost(int[] layout, int[] previous, int lowest)
    {
        var cost = previous.Length == 0
            ? layout.Sum(note => Math.Abs(note - lowest - 7))
            : layout.Sum(note => previous.Min(other => Math.Abs(note - other))) + 0.7f * Math.Abs(layout[^1] - previous[^1]);
        for (var i = 1; i < layout.Length; i++)
            cost += (layout[i] - layout[i - 1]) switch
            {
                1 => 7, // neighbours rub, most of all over a tune
                2 when layout[i] < LowRegister => 3,
                > 9 => 3,
                _ => 0,
            };
        return cost;
    }
}
