using Engine.Audio.Mixing;
using Engine.Audio.Synth;

namespace Engine.Audio;

/// <summary>Adds up all that is heard. The sound device, or a test, asks it for samples on a thread of its own.</summary>
public sealed class Mixer
{
    const int MostVoices = 64;

    // Seconds in which the music steps back, and comes back.
    const float Yield = 0.03f, Return = 0.45f;

    // What peaks above this is turned down, and comes back in about a tenth of a second. Between its samples a wave rises a little higher.
    const float Ceiling = 0.85f;
    const float Recovery = 0.0004f;

    // Samples in which everything falls silent when the game is put away.
    const float SilenceFade = 441;

    // A device never keeps a sound waiting for longer, in samples. If it seems to, it has stood still.
    const int LongestWait = SoundClip.Rate / 10;

    // The device's clock and the game's differ by less than this.
    const double Drift = 0.001;

    readonly MixBuffers buffers = new();
    readonly float[] left = new float[Voice.BlockLength];
    readonly float[] right = new float[Voice.BlockLength];
    float duck = 1, press = 1, presence = 1;
    volatile bool isSilenced;
    long position;
    double lead;

    internal Mixer()
    {
        for (var i = 0; i < MostVoices; i++)
            Voices[i] = new Voice();
        Array.Fill(Volumes, 1);
    }

    /// <summary>Stops everything where it is, as long as the game is put away.</summary>
    public bool IsSilenced
    {
        get => isSilenced;
        set => isSilenced = value;
    }

    /// <summary>The time in which a device plays. It asks for several pieces at once and then for none until they have been heard, so by this clock
    /// sounds begin as far apart as the game started them. Without it each begins with the next piece.</summary>
    public TimeProvider? Clock { get; set; }

    internal Voice[] Voices { get; } = new Voice[MostVoices];

    /// <summary>The sample with which a sound begins that starts now.</summary>
    internal long Now => Clock == null ? 0 : (long)(Time + Volatile.Read(ref lead));

    double Time => Clock!.GetElapsedTime(0).TotalSeconds * SoundClip.Rate;

    /// <summary>Volume of each group of sounds.</summary>
    internal float[] Volumes { get; } = new float[Enum.GetValues<SoundGroup>().Length];

    /// <summary>Writes the next samples, left and right in turn.</summary>
    public void Fill(Span<float> output)
    {
        if (Clock != null)
            FollowDevice(output.Length / 2);
        while (output.Length > 0)
        {
            var part = output[..Math.Min(Voice.BlockLength * 2, output.Length)];
            if (isSilenced && presence == 0)
                part.Clear();
            else
                FillBlock(part);
            output = output[part.Length..];
            position += part.Length / 2;
        }
    }

    // Right after its last piece the device is as far ahead of the clock as it ever is.
    void FollowDevice(int frames)
    {
        var ahead = position + frames - Time;
        Volatile.Write(ref lead, ahead > lead || lead - ahead > LongestWait ? ahead : lead - frames * Drift);
    }

    void FillBlock(Span<float> output)
    {
        var frames = output.Length / 2;
        var leftBlock = left.AsSpan(0, frames);
        var rightBlock = right.AsSpan(0, frames);
        leftBlock.Clear();
        rightBlock.Clear();
        MakeRoomForLoudest(frames);
        foreach (var voice in Voices)
            if (voice.IsPlaying && WaitOf(voice) is var wait && wait < frames)
            {
                var group = voice.Category.Group;
                voice.Mix(leftBlock[wait..], rightBlock[wait..], Volumes[(int)group] * (group == SoundGroup.Music ? duck : 1), buffers);
            }
        Limit(leftBlock, rightBlock, output);
    }

    int WaitOf(Voice voice) => voice.Begin - position is > 0 and < LongestWait and var wait ? (int)wait : 0;

    // Music steps back at once and returns slowly.
    void MakeRoomForLoudest(int frames)
    {
        var deepest = 0f;
        foreach (var voice in Voices)
            if (voice.IsPlaying)
                deepest = MathF.Max(deepest, voice.Category.Duck * MathF.Min(1, voice.Strength));
        var goal = Decibels.ToLevel(-deepest);
        duck += (goal - duck) * (1 - MathF.Exp(-frames / ((goal < duck ? Yield : Return) * SoundClip.Rate)));
    }

    void Limit(ReadOnlySpan<float> leftBlock, ReadOnlySpan<float> rightBlock, Span<float> output)
    {
        var step = (isSilenced ? -1 : 1) / SilenceFade;
        for (var i = 0; i < leftBlock.Length; i++)
        {
            var peak = MathF.Max(MathF.Abs(leftBlock[i]), MathF.Abs(rightBlock[i]));
            var need = peak > Ceiling ? Ceiling / peak : 1;
            press = need < press ? need : press + (1 - press) * Recovery;
            presence = Math.Clamp(presence + step, 0, 1);
            output[i * 2] = leftBlock[i] * press * presence;
            output[i * 2 + 1] = rightBlock[i] * press * presence;
        }
    }
}
