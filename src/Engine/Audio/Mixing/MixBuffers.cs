namespace Engine.Audio.Mixing;

/// <summary>Where a voice prepares its next block.</summary>
sealed class MixBuffers
{
    const int MostChannels = 4;

    public readonly short[] Window = new short[Voice.LongestWindow * MostChannels];
    public readonly float[] Left = new float[Voice.LongestWindow];
    public readonly float[] Right = new float[Voice.LongestWindow];
}
