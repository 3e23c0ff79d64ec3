using Engine.Assets;
using Engine.Audio.Recipes;
using Engine.Audio.Synth;

namespace Engine.Audio.Music;

/// <summary>One instrument of a song and its place in the mix.</summary>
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

    /// <summary>Whether the channel belongs to the second half of the band, which comes in and rests as the game wants.</summary>
    public bool IsExtra { get; }

    /// <summary>Loudness in LUFS while it plays, whatever the instrument gives.</summary>
    public float Level { get; }

    public float Pan { get; }

    public float Room { get; }

    /// <summary>Decibels by which it steps back for the kick drum.</summary>
    public float Duck { get; }

    /// <summary>Seconds behind the beat.</summary>
    public float Late { get; }

    /// <summary>Seconds between the notes of a chord. 0 is for instruments that play none.</summary>
    public float Strum { get; }

    /// <summary>Seconds by which the player is off.</summary>
    public float Loose { get; }

    public int Lowest { get; }
}
