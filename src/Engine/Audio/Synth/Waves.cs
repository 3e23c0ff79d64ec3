namespace Engine.Audio.Synth;

/// <summary>Plain arithmetic on buffers, several samples at a time where it pays.</summary>
static class Waves
{
    /// <summary>Adds one wave to another. The shorter one sets the length.</summary>
    public static void Add(Span<float> target, ReadOnlySpan<float> wave, float gain)
    {
        var length = Math.Min(target.Length, wave.Length);
        var i = 0;
        for (; i <= length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(target[i..]) + new Vector<float>(wave[i..]) * gain).CopyTo(target[i..]);
        for (; i < length; i++)
            target[i] += wave[i] * gain;
    }

    /// <summary>Adds a wave to a loop: what runs over its end sounds on at its beginning.</summary>
    public static void AddToLoop(Span<float> loop, int start, ReadOnlySpan<float> wave, float gain)
    {
        while (wave.Length > 0)
        {
            var part = Math.Min(wave.Length, loop.Length - start);
            Add(loop[start..], wave[..part], gain);
            wave = wave[part..];
            start = 0;
        }
    }

    public static void Multiply(Span<float> wave, ReadOnlySpan<float> gains)
    {
        var i = 0;
        for (; i <= wave.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(wave[i..]) * new Vector<float>(gains[i..])).CopyTo(wave[i..]);
        for (; i < wave.Length; i++)
            wave[i] *= gains[i];
    }

    public static void Scale(Span<float> wave, float gain)
    {
        foreach (ref var sample in wave)
            sample *= gain;
    }

    /// <summary>Brings the highest peak to 1.</summary>
    public static void Normalise(Span<float> wave) => Scale(wave, 1 / MathF.Max(Peak(wave), 1e-6f));

    public static float Peak(ReadOnlySpan<float> wave)
    {
        var peak = 0f;
        foreach (var sample in wave)
            peak = MathF.Max(peak, MathF.Abs(sample));
        return peak;
    }
}
