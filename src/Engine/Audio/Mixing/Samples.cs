namespace Engine.Audio.Mixing;

/// <summary>The samples of a recording: one channel, two, or twice two that run in step.</summary>
abstract class Samples(int channels, int length)
{
    public int Channels => channels;

    /// <summary>Length in frames; a frame has one sample of each channel.</summary>
    public int Length => length;

    /// <summary>What a voice reads from.</summary>
    public abstract ISampleReader Open();
}
