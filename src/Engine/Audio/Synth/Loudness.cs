namespace Engine.Audio.Synth;

/// <summary>Loudness as broadcasters measure it (ITU-R BS.1770), in LUFS.</summary>
static class Loudness
{
    // The ear sums up about a fifth of a second: short clicks and long tails become comparable.
    const int GlanceMilliseconds = 200;

    // A whole piece is measured in blocks of 0.4 s that overlap by three quarters.
    const int StepMilliseconds = 100;

    // What is quieter, in LUFS, is a pause; so is what lies this far below the mean.
    const float Silence = -70, Gate = 10;

    /// <summary>The loudest moment: the measure for effects.</summary>
    public static float Loudest(Recording recording)
    {
        var powers = Powers(recording, 1);
        double sum = 0, most = 0;
        for (var i = 0; i < powers.Length; i++)
        {
            sum += powers[i] - (i >= GlanceMilliseconds ? powers[i - GlanceMilliseconds] : 0);
            most = Math.Max(most, sum);
        }
        return ToLufs(most / GlanceMilliseconds);
    }

    /// <summary>The loudness of a whole piece without its pauses: the measure for music and mixes.</summary>
    public static float Integrated(Recording recording)
    {
        var powers = Powers(recording, StepMilliseconds);
        var blocks = new double[Math.Max(0, powers.Length - 4)];
        for (var i = 0; i < blocks.Length; i++)
            blocks[i] = (powers[i] + powers[i + 1] + powers[i + 2] + powers[i + 3]) / 4;
        var gate = ToLufs(MeanAbove(blocks, Silence)) - Gate;
        return ToLufs(MeanAbove(blocks, gate));
    }

    static double MeanAbove(double[] blocks, float lufs) => blocks.Where(block => ToLufs(block) > lufs).DefaultIfEmpty(0).Average();

    static float ToLufs(double power) => (float)(-0.691 + 10 * Math.Log10(Math.Max(power, 1e-12)));

    // Mean power of each step. Two filters stand for the head and the ear: a shelf above 1.7 kHz and a cut below 40 Hz.
    static double[] Powers(Recording recording, int milliseconds)
    {
        var length = SoundClip.Rate * milliseconds / 1000;
        var powers = new double[recording.Length / length + 1];
        AddPowers(recording.Left, length, powers);
        if (recording.IsStereo)
            AddPowers(recording.Right, length, powers);
        return powers;
    }

    static void AddPowers(ReadOnlySpan<float> wave, int length, double[] powers)
    {
        var shelf = new Biquad(1.5308412301, -2.6509799952, 1.1690790799, -1.6636551133, 0.7125954281);
        var cut = new Biquad(1, -2, 1, -1.9891696736, 0.9891990358);
        for (var step = 0; step < powers.Length; step++)
        {
            var sum = 0.0;
            var start = step * length;
            foreach (var sample in wave[start..Math.Min(start + length, wave.Length)])
            {
                var heard = cut.Next(shelf.Next(sample));
                sum += heard * heard;
            }
            powers[step] += sum / length;
        }
    }

    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double first, second;

        public double Next(double x)
        {
            var y = b0 * x + first;
            // In silence the rest shrinks to numbers that processors are slow with.
            if (Math.Abs(y) < 1e-15)
                y = 0;
            first = b1 * x - a1 * y + second;
            second = b2 * x - a2 * y;
            return y;
        }
    }
}
