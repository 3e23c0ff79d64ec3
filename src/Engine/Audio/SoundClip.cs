using Engine.Audio.Mixing;

namespace Engine.Audio;

/// <summary>One of the recordings of a sound.</summary>
public sealed class SoundClip
{
    /// <summary>Samples a second, of every sound and of the mixer.</summary>
    public const int Rate = 44100;

    volatile Samples? samples;

    internal SoundClip(Sound sound) => Sound = sound;

    /// <summary>What it is a recording of.</summary>
    public Sound Sound { get; }

    /// <summary>Whether it can be heard yet. Sounds are made in the background.</summary>
    public bool IsReady => samples != null;

    internal Samples? Samples
    {
        get => samples;
        set => samples = value;
    }
}
