using Engine.Audio.Mixing;
using Engine.Audio.Synth;

namespace Engine.Audio;

/// <summary>Adds up all that is heard. The sound device, or a test, asks it for samples on a thread of its own.</summary>
public sealed class Mixer
{
    const int MostVoices = 64;

    // Seconds in which the music steps back, and comes back.
    const float Yield = 0.03f, Return = 0.45f;

    // What peaks above this is turned down, and comes back in about a tenth of a second.
    const float Ceiling = 0.94f;
    const float Recovery = 0.0004f;

    // Samples in which everything falls silent when the game is put away.
    const float SilenceFade = 441;

    readonly MixBuffers buffers = new();
    readonly float[] left = new float[Voice.BlockLength];
    readonly float[] right = new float[Voice.BlockLength];
    float duck = 1, press = 1, presence = 1;
    volatile bool isSilenced;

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

    internal Voice[] Voices { get; } = new Voice[MostVoices];

    /// Volume of each group of sounds.
    internal float[] Volumes { get; } = new float[Enum.GetValues<SoundGroup>().Length];

    /// <summary>Writes the next samples, left and right in turn.</summary>
    public void Fill(Span<float> output)
    {
        while (output.Length > 0)
        {
            var part = output[..Math.Min(Voice.BlockLength * 2, output.Length)];
            if (isSilenced && presence == 0)
                part.Clear();
            else
                FillBlock(part);
            output = output[part.Length..];
        }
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
            if (voice.IsPlaying)
            {
                var group = voice.Category.Group;
                voice.Mix(leftBlock, rightBlock, Volumes[(int)group] * (group == SoundGroup.Music ? duck : 1), buffers);
            }
        Limit(leftBlock, rightBlock, output);
    }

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
