using Engine.Audio.Recipes;

namespace Engine.Audio.Synth;

/// <summary>Strength over time: attack, hold, then a decay towards the sustain level.
/// With a release the sound follows the note's length; without one it always rings out.</summary>
sealed class Envelope(RecipeLine line)
{
    // A decay or release ends 60 dB down.
    const float Fall = 6.9f;

    // The last 60 dB are not silence: a short ramp avoids the click.
    const int LastRamp = 64;

    readonly float attack = line.Number("attack", 0.0005f);
    readonly float hold = line.Number("hold", 0);
    readonly float sustain = line.Number("sustain", 0);
    readonly float release = line.Number("release", 0);

    public float Decay { get; } = line.Number("decay", 0.1f);

    public int Samples(in Note note)
    {
        var ringing = (attack + hold + Decay) * note.Stretch;
        var seconds = release == 0 ? ringing
            : sustain > 0 ? note.Seconds + release
            : MathF.Min(ringing, note.Seconds + release);
        return (int)(seconds * SoundClip.Rate) + 1;
    }

    public void Apply(Span<float> wave, in Note note)
    {
        var rising = Math.Max(1, (int)(attack * note.Stretch * SoundClip.Rate));
        for (var i = 0; i < Math.Min(rising, wave.Length); i++)
            wave[i] *= (float)i / rising;

        var held = rising + (int)(hold * note.Stretch * SoundClip.Rate);
        if (held < wave.Length)
            Fade(wave[held..], Decay * note.Stretch, sustain);
        if (release > 0 && note.Seconds * SoundClip.Rate < wave.Length)
            Fade(wave[(int)(note.Seconds * SoundClip.Rate)..], release, 0);

        var ramp = Math.Min(wave.Length, LastRamp);
        for (var i = 0; i < ramp; i++)
            wave[^(i + 1)] *= (float)i / ramp;
    }

    static void Fade(Span<float> wave, float seconds, float goal)
    {
        var level = 1f;
        var fall = MathF.Exp(-Fall / MathF.Max(1, seconds * SoundClip.Rate));
        foreach (ref var sample in wave)
        {
            level *= fall;
            sample *= goal + (1 - goal) * level;
        }
    }
}
