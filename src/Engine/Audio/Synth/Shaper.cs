namespace Engine.Audio.Synth;

/// <summary>Bends the wave itself: warmth, grit and density.</summary>
static class Shaper
{
    /// <summary>Soft clipping. 1 is nearly clean, 4 is fat, 12 is torn.</summary>
    public static void Drive(Span<float> wave, float amount)
    {
        var level = 1 / Bend(amount);
        foreach (ref var sample in wave)
            sample = Bend(sample * amount) * level;
    }

    /// <summary>Holds each value for some samples, like an old game console.</summary>
    public static void Crush(Span<float> wave, float rate)
    {
        float phase = 1, held = 0;
        foreach (ref var sample in wave)
        {
            phase += rate / SoundClip.Rate;
            if (phase >= 1)
            {
                phase -= 1;
                held = MathF.Round(sample * 24) / 24;
            }
            sample = held;
        }
    }

    // Close to the hyperbolic tangent, at a tenth of its cost.
    static float Bend(float x)
    {
        x = Math.Clamp(x, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }
}
