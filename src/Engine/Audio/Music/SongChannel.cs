using Engine.Assets;
using Engine.Audio.Recipes;
using Engine.Audio.Synth;

namespace Engine.Audio.Music;

/// One instrument of a song and its place in the mix.
sealed class SongChannel
{
    public SongChannel(RecipeLine line, IReadOnlyDictionary<string, Patch> instruments)
    {
        Name = line.Name;
        var instrument = line.Setting("play", line.Name);
        Instrument = instruments.GetValueOrDefault(instrument) ?? throw line.Fault($"there is no instrument '{instrument}'{Suggestion.For(instrument, instruments.Keys)}");
        IsExtra = line.Flag("extra");
        Level = line.Number("db", 0);
        Pan = line.Number("pan", 0);
        Room = line.Number("room", 0);
        Duck = line.Number("duck", 0);
        Late = line.Number("late", 0);
        Strum = line.Number("strum", 0);
        Loose = line.Number("loose", 0.003f);
        Lowest = line.Read("low", line.Setting("low", "C4"), Quantity.Midi);
        line.Finish();
    }

    public string Name { get; }

    public Patch Instrument { get; }

    /// Whether the channel belongs to the second half of the band, which comes in and rests as the game wants.
    public bool IsExtra { get; }

    /// Loudness in LUFS while it plays, whatever the instrument gives.
    public float Level { get; }

    public float Pan { get; }

    public float Room { get; }

    /// Decibels by which it steps back for the kick drum.
    public float Duck { get; }

    /// Seconds behind the beat.
    public float Late { get; }

    /// Seconds between the notes of a chord. 0 is for instruments that play none.
    public float Strum { get; }

    /// Seconds by which the player is off.
    public float Loose { get; }

    public int Lowest { get; }
}
