namespace Engine.Audio.Music;

/// Some bars: their chords, and for each channel one sign for every sixteenth.
sealed record Pattern(Chord[][] Bars, IReadOnlyDictionary<string, string> Rows)
{
    public const int StepsInBar = 16;

    /// The signs of a channel. A short row repeats until the pattern ends.
    public string Row(string channel)
    {
        var length = Bars.Length * StepsInBar;
        return Rows.TryGetValue(channel, out var row)
            ? string.Concat(Enumerable.Repeat(row, length / row.Length + 1))[..length]
            : new string('.', length);
    }
}
