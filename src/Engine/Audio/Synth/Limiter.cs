namespace Engine.Audio.Synth;

/// <summary>Keeps the wave between the samples, not only the samples, under a ceiling.</summary>
static class Limiter
{
    // Samples on either side that shape the wave between two of them.
    const int Reach = 6;

    // A wave rises little above its samples: below this part of the ceiling none needs a closer look.
    const float Harmless = 0.6f;

    // In seconds.
    const float Attack = 0.003f, Release = 0.06f;

    static readonly float[][] Between = [Sinc(0.25f), Sinc(0.5f), Sinc(0.75f)];

    /// <summary>Finds the gain for every sample. The halves of a band share the gains of their sum.</summary>
    public static void FindGains(Recording recording, float ceiling, Span<float> gains)
    {
        gains.Fill(1);
        Demand(recording.Left, gains, ceiling);
        if (recording.IsStereo)
            Demand(recording.Right, gains, ceiling);

        var recover = 1 - MathF.Exp(-1 / (Release * SoundClip.Rate));
        for (var i = 1; i < gains.Length; i++)
            gains[i] = MathF.Min(gains[i], gains[i - 1] + (1 - gains[i - 1]) * recover);
        // Seen backwards the gain may only rise slowly: it starts to fall before the peak comes.
        const float step = 1 / (Attack * SoundClip.Rate);
        for (var i = gains.Length - 2; i >= 0; i--)
            gains[i] = MathF.Min(gains[i], gains[i + 1] + step);
    }

    static void Demand(float[] channel, Span<float> gains, float ceiling)
    {
        for (var i = 0; i < channel.Length; i++)
            if (MathF.Abs(channel[i]) > ceiling * Harmless && PeakAt(channel, i) is var peak && peak > ceiling)
                gains[i] = MathF.Min(gains[i], ceiling / peak);
    }

    // The highest point from this sample up to the next, at four times the rate.
    static float PeakAt(float[] channel, int at)
    {
        var peak = MathF.Abs(channel[at]);
        if (at < Reach || at + Reach >= channel.Length)
            return peak;
        foreach (var taps in Between)
        {
            var sum = 0f;
            for (var t = 0; t < taps.Length; t++)
                sum += channel[at - Reach + 1 + t] * taps[t];
            peak = MathF.Max(peak, MathF.Abs(sum));
        }
        return peak;
    }

    static float[] Sinc(float offset)
    {
        var taps = new float[Reach * 2];
        for (var t = 0; t < taps.Length; t++)
        {
            var x = t - Reach + 1 - offset;
            taps[t] = MathF.Sin(MathF.PI * x) / (MathF.PI * x) * (0.5f + 0.5f * MathF.Cos(MathF.PI * x / Reach));
        }
        return taps;
    }
}
