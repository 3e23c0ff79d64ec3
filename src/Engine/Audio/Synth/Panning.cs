namespace Engine.Audio.Synth;

/// <summary>Shares a sound between left and right so that it is equally strong wherever it stands.</summary>
static class Panning
{
    /// <summary>Both are 1 in the middle.</summary>
    public static (float Left, float Right) Gains(float pan)
    {
        var (sin, cos) = MathF.SinCos((pan + 1) * MathF.PI / 4);
        return (cos * 1.41421356f, sin * 1.41421356f);
    }
}
