namespace Engine.Audio.Synth;

/// <summary>A plucked string: a burst of noise that circles in a delay and loses its brightness.</summary>
static class Strings
{
    public static void Pluck(Span<float> wave, float hz, float seconds, float brightness, ref Dice dice)
    {
        var dullness = 1 - Math.Clamp(brightness, 0.05f, 0.98f);
        // The loop filter delays too; the rest of the period is whole samples and a fraction.
        var period = SoundClip.Rate / hz - dullness / (1 - dullness);
        var length = (int)(period - 0.2f);
        var fraction = period - length;
        var tuning = (1 - fraction) / (1 + fraction);
        var keep = MathF.Pow(10, -3 / (seconds * hz));

        using var scratch = new Scratch(length);
        var line = scratch.Span;
        Pick(line, brightness, ref dice);

        float soft = 0, lastIn = 0, lastOut = 0;
        var at = 0;
        foreach (ref var sample in wave)
        {
            var value = line[at];
            sample = value;
            soft = value * (1 - dullness) + soft * dullness;
            var tuned = tuning * (soft - lastOut) + lastIn;
            lastIn = soft;
            lastOut = tuned;
            line[at] = tuned * keep;
            at = at + 1 == length ? 0 : at + 1;
        }
    }

    // Plucked at an eighth of its length, the string lacks every eighth partial: rounder than plain noise.
    static void Pick(Span<float> line, float brightness, ref Dice dice)
    {
        Noises.White(line, ref dice);
        var soft = 0f;
        foreach (ref var sample in line)
            sample = soft += (sample - soft) * (0.25f + 0.6f * brightness);
        using var copy = new Scratch(line.Length);
        line.CopyTo(copy.Span);
        var offset = line.Length / 8;
        var mean = 0f;
        for (var i = 0; i < line.Length; i++)
            mean += line[i] = copy.Span[i] - copy.Span[(i + offset) % line.Length];
        mean /= line.Length;
        foreach (ref var sample in line)
            sample -= mean;
    }
}
