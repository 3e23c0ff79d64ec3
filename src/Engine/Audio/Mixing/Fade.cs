namespace Engine.Audio.Mixing;

/// <summary>A volume on its way to another one.</summary>
record struct Fade(float Volume, float Goal, float PerSecond)
{
    public float Advance(float seconds) =>
        Volume = Volume < Goal ? MathF.Min(Goal, Volume + PerSecond * seconds) : MathF.Max(Goal, Volume - PerSecond * seconds);
}
