using Engine.Assets;

namespace Engine.Audio.Synth;

/// <summary>A reverb of eight crossing delays, small enough to run on every sound while it is made.</summary>
sealed class Room
{
    const int Lines = 8;

    static readonly Dictionary<string, Shape> Shapes = new()
    {
        ["tight"] = new(0.55f, 0.28f, 6000, 0.002f),
        ["street"] = new(0.95f, 0.7f, 3800, 0.009f),
        ["canyon"] = new(1.7f, 1.7f, 2600, 0.02f),
        ["plate"] = new(0.8f, 1.3f, 6500, 0.008f),
        ["hall"] = new(1.5f, 2.2f, 5000, 0.020f),
    };

    // Lengths without common divisors, so that the echoes never fall into step.
    static readonly int[] Lengths = [1117, 1277, 1423, 1553, 1693, 1847, 1999, 2129];
    static readonly int[] BlurLengths = [113, 337, 271, 167];

    readonly Delay[] lines = new Delay[Lines];
    readonly Delay[] blurs;
    readonly Delay wait;
    readonly float[] fades = new float[Lines];
    readonly float[] soft = new float[Lines];
    readonly float softness;
    float rumble;

    public Room(string name)
    {
        var shape = Shapes[name];
        Seconds = shape.Seconds;
        softness = 1 - MathF.Exp(-MathF.Tau * shape.Cutoff / SoundClip.Rate);
        blurs = [.. BlurLengths.Select(length => new Delay(length))];
        wait = new Delay((int)(shape.Wait * SoundClip.Rate));
        for (var i = 0; i < Lines; i++)
        {
            lines[i] = new Delay((int)(Lengths[i] * shape.Size));
            fades[i] = MathF.Pow(10, -3f * lines[i].Length / SoundClip.Rate / shape.Seconds);
        }
    }

    /// <summary>Time until an echo is 60 dB weaker.</summary>
    public float Seconds { get; }

    public static string Check(string name) =>
        Shapes.ContainsKey(name) ? name : throw new FormatException($"there is no room '{name}'{Suggestion.For(name, Shapes.Keys)}");

    /// <summary>Adds the echo of a sound to both sides.</summary>
    public void Answer(ReadOnlySpan<float> sound, Span<float> left, Span<float> right, float level)
    {
        for (var i = 0; i < sound.Length; i++)
        {
            // Walls answer to the crack, not to the thump: echoes of the lows are mud.
            rumble += (sound[i] - rumble) * 0.03f;
            var input = wait.Next(sound[i] - rumble);
            foreach (var blur in blurs)
                input = Blur(blur, input);
            var (toLeft, toRight) = Echo(input);
            left[i] += toLeft * level;
            right[i] += toRight * level;
        }
    }

    (float Left, float Right) Echo(float input)
    {
        float left = 0, right = 0;
        for (var i = 0; i < Lines; i += 2)
        {
            left += soft[i] += (lines[i].Oldest * fades[i] - soft[i]) * softness;
            right += soft[i + 1] += (lines[i + 1].Oldest * fades[i + 1] - soft[i + 1]) * softness;
        }
        var shared = (left + right) * (2f / Lines);
        for (var i = 0; i < Lines; i++)
            lines[i].Next(soft[i] - shared + ((i & 2) == 0 ? input : -input));
        return (left * 0.5f, right * 0.5f);
    }

    // An all-pass smears a click into a soft cluster, so that the echo does not rattle.
    static float Blur(Delay delay, float input)
    {
        var output = delay.Oldest - 0.6f * input;
        delay.Next(input + 0.6f * output);
        return output;
    }

    readonly record struct Shape(float Size, float Seconds, float Cutoff, float Wait);

    sealed class Delay(int length)
    {
        readonly float[] held = new float[length];
        int place;

        public int Length => held.Length;

        public float Oldest => held[place];

        /// <summary>Takes in a sample and gives back the one that has waited its time.</summary>
        public float Next(float input)
        {
            var output = held[place];
            held[place] = input;
            if (++place == held.Length)
                place = 0;
            return output;
        }
    }
}
