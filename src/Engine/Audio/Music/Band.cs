using Engine.Audio.Recipes;
using Engine.Audio.Synth;

namespace Engine.Audio.Music;

/// <summary>Plays a song into one recording, or into two that run in step: the band, and its second half.</summary>
sealed class Band
{
    // Peaks stand at most this many decibels above the loudness: drums keep their snap, nothing jumps out.
    const float Headroom = 14;

    // Echoes of the last bars sound into the first: the reverb hears this much before a loop begins.
    const int RunUp = 4 * SoundClip.Rate;

    // A piece that ends may ring this long.
    const int Ending = 3 * SoundClip.Rate;

    const string Drummer = "kick";

    readonly Song song;
    readonly int length;

    // A song is long: these are used again and again.
    readonly float[] dips, roomInput;
    readonly Recording track;

    Band(Song song)
    {
        this.song = song;
        length = (int)MathF.Round(song.Chords.Length * song.Step * SoundClip.Rate) + (song.Loops ? 0 : Ending);
        dips = new float[length];
        roomInput = new float[length];
        track = Recording.Stereo(length);
    }

    /// <summary>Makes the song's samples. That takes a second or more.</summary>
    public static Recording[] Play(Song song)
    {
        var band = new Band(song);
        band.FindDips();
        Recording[] halves = [.. song.Channels.GroupBy(channel => channel.IsExtra).OrderBy(half => half.Key).Select(band.PlayHalf)];
        band.Master(halves);
        return halves;
    }

    // The other instruments get quieter at each beat of the kick drum.
    void FindDips()
    {
        if (song.Channels.Find(channel => channel.Name == Drummer) is not { } drummer)
            return;
        foreach (var tone in Score.Write(song, drummer))
            for (var i = 0; i < SoundClip.Rate / 4; i++)
            {
                ref var dip = ref dips[(StartOf(tone) + i) % length];
                dip = MathF.Max(dip, MathF.Min(1, i / 200f) * MathF.Exp(-i / 3500f));
            }
    }

    Recording PlayHalf(IEnumerable<SongChannel> channels)
    {
        var mix = Recording.Stereo(length);
        Array.Clear(roomInput);
        foreach (var channel in channels)
        {
            PlayChannel(channel);
            mix.Add(track, 1);
            Waves.Add(roomInput, track.Left, channel.Room / 2);
            Waves.Add(roomInput, track.Right, channel.Room / 2);
        }
        var room = new Room(song.Room);
        if (song.Loops) // fills the reverb with the end of the loop, without recording it
            room.Answer(roomInput.AsSpan(^Math.Min(RunUp, length)..), mix.Left, mix.Right, 0);
        room.Answer(roomInput, mix.Left, mix.Right, 1);
        return mix;
    }

    void PlayChannel(SongChannel channel)
    {
        track.Clear();
        // Notes that sound alike are made once. Six strengths, and three variants of each drum, keep repetitions from sounding mechanical.
        var alike = Score.Write(song, channel).GroupBy(tone =>
            (tone.Midi, Length: (int)(tone.Seconds * 50), Force: (int)(tone.Force * 6), Variant: tone.IsDrum ? tone.Step % 3 : 0));
        foreach (var tones in alike)
        {
            var first = tones.First();
            using var note = channel.Instrument.Play(
                new Note(Quantity.Hz(first.Midi), first.Seconds, MathF.Min(1, first.Force)), new Dice(channel.Name, tones.Key.Variant));
            foreach (var tone in tones)
            {
                Waves.AddToLoop(track.Left, StartOf(tone), note.Left, MathF.Min(1, 1 - channel.Pan));
                Waves.AddToLoop(track.Right, StartOf(tone), note.Right, MathF.Min(1, 1 + channel.Pan));
            }
        }
        track.Amplify(Decibels.ToLevel(channel.Level - Loudness.Integrated(track)));
        if (channel.Duck > 0)
            Dip(1 - Decibels.ToLevel(-channel.Duck));
    }

    void Dip(float depth)
    {
        for (var i = 0; i < length; i++)
        {
            track.Left[i] *= 1 - depth * dips[i];
            track.Right[i] *= 1 - depth * dips[i];
        }
    }

    // The first notes may come a little early: in a loop, at its end.
    int StartOf(Tone tone) => ((int)(tone.Start * SoundClip.Rate) + length) % length;

    // Both halves share the gains of their sum, so that they still add up to it.
    void Master(Recording[] halves)
    {
        var (sum, gains) = (track, dips); // neither is needed any more
        sum.Clear();
        foreach (var half in halves)
            sum.Add(half, 1);
        var gain = Decibels.ToLevel(song.Loudness - Loudness.Integrated(sum));
        sum.Amplify(gain);
        Limiter.FindGains(sum, Decibels.ToLevel(song.Loudness + Headroom), gains);
        foreach (var half in halves)
        {
            half.Amplify(gain);
            half.Amplify(gains);
            if (!song.Loops)
                half.FadeOut(SoundClip.Rate);
        }
    }
}
