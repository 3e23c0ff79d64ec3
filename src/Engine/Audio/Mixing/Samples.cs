namespace Engine.Audio.Mixing;

/// The samples of a recording: one channel, two, or twice two that run in step.
abstract class Samples(int channels, int length)
{
    public int Channels => channels;

    /// Length in frames; a frame has one sample of each channel.
    public int Length => length;

    /// What a voice reads from.
    public abstract ISampleReader Open();
}
