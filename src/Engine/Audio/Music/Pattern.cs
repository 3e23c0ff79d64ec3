namespace Engine.Audio.Music;

/// <summary>Some bars: their chords, and for each channel one sign for every sixteenth.</summary>
sealed record Pattern(Chord[][] Bars, IReadOnlyDictionary<string, string> Rows)
{
    public const int StepsInBar = 16;

    /// <summary>The signs of a channel. A short row repeats until the pattern ends.</summary>
    public string Row(string channel)
    {
        var length = Bars.Length * StepsInBar;
        return Rows.TryGetValue(channel, out var row)
            ? string.Concat(Enumerable.Repeat(row, length / row.Length + 1))[..length]
            : new string('.', length);
    }
}
