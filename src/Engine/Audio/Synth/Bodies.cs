namespace Engine.Audio.Synth;

/// <summary>Things that ring when struck. Each material is a set of partials; higher ones fade sooner.</summary>
static class Bodies
{
    static readonly Dictionary<string, Material> Materials = new()
    {
        ["metal"] = new([1, 1.52f, 2.31f, 2.95f, 3.62f, 4.41f, 5.87f], 0.35f),
        ["tube"] = new([1, 2.76f, 5.40f, 8.93f], 0.45f),
        ["bell"] = new([1, 2, 2.4f, 3, 4.1f, 5.43f, 6.8f], 0.6f),
        ["glass"] = new([1, 2.32f, 4.25f, 6.63f], 0.25f),
        ["wood"] = new([1, 2.57f, 4.95f, 7.1f], 1.6f),
        ["bar"] = new([1, 3.98f, 9.2f], 0.9f),
        ["skin"] = new([1, 1.59f, 2.14f, 2.30f, 2.65f, 2.92f], 0.8f),
    };

    // Partials above this only hiss.
    const float HighestPartial = 17000;

    public static IEnumerable<string> Names => Materials.Keys;

    public static void Strike(Span<float> wave, string name, float hz, float seconds, float force, ref Dice dice)
    {
        var material = Materials[name];
        wave.Clear();
        for (var i = 0; i < material.Partials.Length; i++)
        {
            var partial = material.Partials[i];
            // The lowest partial is the note one hears: it stays in tune.
            var pitch = hz * partial * (i == 0 ? 1 : dice.Around(0.005f));
            if (pitch > HighestPartial)
                break;
            var fade = seconds / (1 + material.Damping * (partial - 1));
            var level = dice.Around(0.3f) * MathF.Pow(force, i) / MathF.Pow(partial, 0.8f);
            Ring(wave, pitch, fade, level);
        }
    }

    // A damped sine by its own recurrence: two multiplications a sample.
    static void Ring(Span<float> wave, float hz, float seconds, float level)
    {
        var fall = Math.Exp(-6.9 / (seconds * SoundClip.Rate));
        var turn = Math.Tau * hz / SoundClip.Rate;
        var keep = 2 * fall * Math.Cos(turn);
        var lose = fall * fall;
        double now = level * fall * Math.Sin(turn), before = 0;
        foreach (ref var sample in wave)
        {
            sample += (float)now;
            (now, before) = (keep * now - lose * before, now);
        }
    }

    readonly record struct Material(float[] Partials, float Damping);
}
