namespace Engine.Audio.Synth;

/// <summary>Hiss of three colours: white is air, pink is sand and cloth, brown is rumble.</summary>
static class Noises
{
    public static void White(Span<float> wave, ref Dice dice)
    {
        foreach (ref var sample in wave)
            sample = dice.Signed();
    }

    public static void Pink(Span<float> wave, ref Dice dice)
    {
        float slow = 0, middle = 0, fast = 0;
        foreach (ref var sample in wave)
        {
            var white = dice.Signed();
            slow = 0.99765f * slow + white * 0.0990460f;
            middle = 0.96300f * middle + white * 0.2965164f;
            fast = 0.57000f * fast + white * 1.0526913f;
            sample = (slow + middle + fast + white * 0.1848f) * 0.4f;
        }
    }

    public static void Brown(Span<float> wave, ref Dice dice)
    {
        var level = 0f;
        foreach (ref var sample in wave)
            sample = level = 0.985f * level + 0.17f * dice.Signed();
    }
}
