namespace Engine.Audio.Synth;

/// Levels as sound people count them: 6 more is twice the wave.
static class Decibels
{
    public static float ToLevel(float decibels) => MathF.Pow(10, decibels / 20);
}
