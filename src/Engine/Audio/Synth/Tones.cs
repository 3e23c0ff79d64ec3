namespace Engine.Audio.Synth;

/// <summary>Waves with a pitch. Saw and square are rounded at their edges, so that high notes stay clean.</summary>
static class Tones
{
    static readonly float[] SineTable = MakeSine();

    public static void Sine(Span<float> wave, ReadOnlySpan<float> hz, float start)
    {
        double phase = start;
        for (var i = 0; i < wave.Length; i++)
        {
            wave[i] = SineAt((float)phase);
            phase += hz[i] / SoundClip.Rate;
            phase -= Math.Floor(phase);
        }
    }

    /// <summary>A sine whose phase is pushed by a second one: bells, electric pianos, wood.</summary>
    public static void Modulated(Span<float> wave, ReadOnlySpan<float> hz, float ratio, ReadOnlySpan<float> depth, float start)
    {
        double carrier = start, modulator = 0;
        for (var i = 0; i < wave.Length; i++)
        {
            var phase = (float)carrier + depth[i] * SineAt((float)modulator) / MathF.Tau;
            wave[i] = SineAt(phase - MathF.Floor(phase));
            carrier += hz[i] / SoundClip.Rate;
            carrier -= Math.Floor(carrier);
            modulator += hz[i] * ratio / SoundClip.Rate;
            modulator -= Math.Floor(modulator);
        }
    }

    public static void Saw(Span<float> wave, ReadOnlySpan<float> hz, float start)
    {
        double phase = start;
        for (var i = 0; i < wave.Length; i++)
        {
            var step = hz[i] / SoundClip.Rate;
            wave[i] = 2 * (float)phase - 1 - Edge((float)phase, step);
            phase += step;
            phase -= Math.Floor(phase);
        }
    }

    public static void Pulse(Span<float> wave, ReadOnlySpan<float> hz, float width, float start)
    {
        double phase = start;
        for (var i = 0; i < wave.Length; i++)
        {
            var step = hz[i] / SoundClip.Rate;
            var fallen = (float)phase + 1 - width;
            fallen -= MathF.Floor(fallen);
            wave[i] = (phase < width ? 1 : -1) + Edge((float)phase, step) - Edge(fallen, step) + 1 - 2 * width;
            phase += step;
            phase -= Math.Floor(phase);
        }
    }

    public static void Triangle(Span<float> wave, ReadOnlySpan<float> hz, float start)
    {
        double phase = start + 0.25;
        for (var i = 0; i < wave.Length; i++)
        {
            phase -= Math.Floor(phase);
            wave[i] = 1 - 4 * MathF.Abs((float)phase - 0.5f);
            phase += hz[i] / SoundClip.Rate;
        }
    }

    public static float SineAt(float phase)
    {
        var place = phase * 4096;
        var index = (int)place;
        var from = SineTable[index];
        return from + (SineTable[index + 1] - from) * (place - index);
    }

    // Rounds the jump of a saw or square over two samples.
    static float Edge(float phase, float step)
    {
        if (phase < step)
        {
            var t = phase / step;
            return t + t - t * t - 1;
        }
        if (phase > 1 - step)
        {
            var t = (phase - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }

    static float[] MakeSine()
    {
        var table = new float[4098];
        for (var i = 0; i < table.Length; i++)
            table[i] = (float)Math.Sin(i * Math.Tau / 4096);
        return table;
    }
}
