namespace Engine.Audio.Synth;

/// <summary>Efforts without a recorded voice: a buzz and some breath through the resonances of a mouth.</summary>
static class Throat
{
    // The four lowest resonances of each vowel, in Hz. "h" is the neutral, open throat.
    static readonly Dictionary<char, float[]> Vowels = new()
    {
        ['a'] = [750, 1150, 2500, 3500],
        ['e'] = [530, 1800, 2500, 3500],
        ['i'] = [300, 2200, 3000, 3700],
        ['o'] = [520, 880, 2450, 3300],
        ['u'] = [330, 850, 2300, 3200],
        ['h'] = [620, 1250, 2450, 3400],
    };

    static readonly float[] Levels = [1, 0.6f, 0.35f, 0.2f];

    public static string Check(string vowels) =>
        vowels.All(Vowels.ContainsKey) ? vowels : throw new FormatException($"'{vowels}' should be made of the letters {string.Join(", ", Vowels.Keys)}");

    public static void Speak(Span<float> wave, ReadOnlySpan<float> hz, string vowels, float breath, float rasp, float size, ref Dice dice)
    {
        using var source = new Scratch(wave.Length);
        Buzz(source.Span, hz, breath, rasp, ref dice);

        using var part = new Scratch(wave.Length);
        using var path = new Scratch(wave.Length);
        wave.Clear();
        for (var resonance = 0; resonance < Levels.Length; resonance++)
        {
            Glide(path.Span, vowels, resonance, 1 / size);
            source.Span.CopyTo(part.Span);
            Filter.Run(part.Span, path.Span, 5 + resonance * 2, FilterKind.Band);
            Waves.Add(wave, part.Span, Levels[resonance]);
        }
    }

    // Every second pulse is weaker and the pitch wavers: an effort, not a song.
    static void Buzz(Span<float> wave, ReadOnlySpan<float> hz, float breath, float rasp, ref Dice dice)
    {
        float phase = 0, waver = 0, strength = 1, air = 0;
        var isWeak = false;
        for (var i = 0; i < wave.Length; i++)
        {
            phase += hz[i] * (1 + waver) / SoundClip.Rate;
            if (phase >= 1)
            {
                phase -= 1;
                isWeak = !isWeak;
                strength = (isWeak ? 1 - rasp : 1) * dice.Around(rasp * 0.5f);
                waver = 0.6f * waver + 0.1f * rasp * dice.Signed();
            }
            // An open throat: the flow rises slowly, closes sharply, then rests.
            var pulse = phase < 0.6f ? phase * phase * (0.6f - phase) * 31 : 0;
            air += (dice.Signed() - air) * 0.5f;
            wave[i] = (pulse - 0.3f) * strength + air * breath * (0.4f + pulse);
        }
    }

    static void Glide(Span<float> path, string vowels, int resonance, float scale)
    {
        for (var i = 0; i < path.Length; i++)
        {
            var place = (float)i / path.Length * (vowels.Length - 1);
            var index = Math.Min((int)place, Math.Max(0, vowels.Length - 2));
            var from = Vowels[vowels[index]][resonance];
            var to = Vowels[vowels[Math.Min(index + 1, vowels.Length - 1)]][resonance];
            path[i] = (from + (to - from) * (place - index)) * scale;
        }
    }
}
