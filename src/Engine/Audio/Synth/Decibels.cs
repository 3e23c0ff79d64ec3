namespace Engine.Audio.Synth;

/// <summary>Levels as sound people count them: 6 more is twice the wave.</summary>
static class Decibels
{
    public static float ToLevel(float decibels) => MathF.Pow(10, decibels / 20);
}
