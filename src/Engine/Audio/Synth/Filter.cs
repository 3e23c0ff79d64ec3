/*
 * Filters a wave in place with two running values, low and band, that carry its past. Both Run
 * methods end in one loop that mixes input, band and low into the kind asked for, while Bell adds
 * a share of the band to the wave. The running values start at zero in each call, so a wave must
 * be passed whole: cut in pieces, it would jump at the seams.
 */
namespace Engine.Audio.Synth;

/// <summary>A resonant state-variable filter that stays stable while its cutoff moves fast.</summary>
static class Filter
{
    // The cutoff is read this often, in samples.
    const int Step = 16;

    public static void Run(Span<float> wave, ReadOnlySpan<float> cutoff, float resonance, FilterKind kind)
    {
        var damping = 1 / resonance;
        // High is the input less the low and the damped band. Multiplying the band by the damping
        // makes it peak at 1 at the cutoff, whatever the resonance.
        var (takeInput, takeBand, takeLow) = kind switch
        {
            FilterKind.Low => (0f, 0f, 1f),
            FilterKind.Band => (0f, damping, 0f),
            _ => (1f, -damping, -1f),
        };
        float low = 0, band = 0;
        for (var start = 0; start < wave.Length; start += Step)
        {
            var tuning = new Tuning(cutoff[start], damping);
            foreach (ref var sample in wave.Slice(start, Math.Min(Step, wave.Length - start)))
            {
                var input = sample;
                var (newLow, newBand) = tuning.Next(input, ref low, ref band);
                sample = takeInput * input + takeBand * newBand + takeLow * newLow;
            }
        }
    }

    public static void Run(Span<float> wave, float cutoff, float resonance, FilterKind kind)
    {
        using var steady = new Scratch(wave.Length);
        steady.Span.Fill(cutoff);
        Run(wave, steady.Span, resonance, kind);
    }

    /// <summary>Lifts or lowers a region around one frequency.</summary>
    public static void Bell(Span<float> wave, float hz, float decibels, float width)
    {
        // Half the decibels, because the lift is squared below. At hz the band is the input
        // divided by the damping, so 6 dB gives 1.41 and 1.41 * 1.41, or about twice the input.
        var lift = MathF.Pow(10, decibels / 40);
        var damping = 1 / (width * lift);
        var tuning = new Tuning(hz, damping);
        float low = 0, band = 0;
        foreach (ref var sample in wave)
            sample += damping * (lift * lift - 1) * tuning.Next(sample, ref low, ref band).Band;
    }

    readonly struct Tuning
    {
        readonly float a1, a2, a3;

        public Tuning(float hz, float damping)
        {
            var g = MathF.Tan(MathF.PI * Math.Clamp(hz, 10, 20000) / SoundClip.Rate);
            a1 = 1 / (1 + g * (g + damping));
            a2 = g * a1;
            a3 = g * a2;
        }

        public (float Low, float Band) Next(float input, ref float low, ref float band)
        {
            var rest = input - low;
            var newBand = a1 * band + a2 * rest;
            var newLow = low + a2 * band + a3 * rest;
            // The output is the mean of the old and the new state, so the new state is twice the
            // output less the old one.
            band = 2 * newBand - band;
            low = 2 * newLow - low;
            return (newLow, newBand);
        }
    }
}
