using Engine.Audio.Recipes;

namespace Engine.Audio.Mixing;

/// <summary>One sound that is heard now. The game's thread starts, moves and ends it; the device's thread plays it.</summary>
sealed class Voice
{
    /// <summary>Frames that are mixed at once.</summary>
    public const int BlockLength = 512;

    /// <summary>The highest speed: two octaves up.</summary>
    public const float HighestPitch = 4;

    /// <summary>The most frames that a block reads: begun ones at both ends, and one that rounding may add.</summary>
    public const int LongestWindow = (int)(BlockLength * HighestPitch) + 3;

    // Seconds in which the second half of a band comes in or rests.
    const float ExtraFade = 0.75f;

    Samples samples = null!;
    ISampleReader reader = null!;
    volatile bool isPlaying, isLeaving;

    // Only the device's thread knows these.
    int place, round;
    float fraction, heardLeft, heardRight, softLeft, softRight, extra;
    bool isNew;

    /// <summary>What is played.</summary>
    public SoundClip Clip { get; private set; } = null!;

    public SoundCategory Category => Clip.Sound.Category;

    public bool Loops { get; private set; }

    /// <summary>Rises with each start, so that its owner sees when the voice went to another sound.</summary>
    public int Ticket { get; private set; }

    /// <summary>The sample of the mix with which it begins.</summary>
    public long Begin { get; private set; }

    /// <summary>Where the sound comes from, and how it fits into the rest.</summary>
    public Placement Placement;

    /// <summary>Strength on each side, as the game wants it.</summary>
    public float Left, Right;

    /// <summary>How much of the highs is left, from 0 to 1.</summary>
    public float Brightness;

    public float Pitch;

    /// <summary>Strength of the second half of a band, as the game wants it.</summary>
    public float Extra;

    public bool IsPlaying => isPlaying;

    /// <summary>Whether it makes room for another one.</summary>
    public bool IsLeaving => isLeaving;

    public float Strength => Left + Right;

    /// <summary>A loud sound near its end counts less than a soft one that has just begun.</summary>
    public float Remaining => Loops ? float.MaxValue : Strength * (1 - (float)place / samples.Length);

    /// <summary>Takes over a free voice. Nothing is heard of it before it starts.</summary>
    public void Prepare(SoundClip clip, bool loops)
    {
        (Clip, Loops, samples) = (clip, loops, clip.Samples!);
        reader = samples.Open();
        (place, round, fraction, softLeft, softRight) = (0, 0, 0, 0, 0);
        (Extra, isNew, isLeaving) = (1, true, false);
        Ticket++;
    }

    /// <summary>From here on the device's thread plays the voice.</summary>
    public void Start(long begin)
    {
        Begin = begin;
        isPlaying = true;
    }

    /// <summary>Fades out within a block.</summary>
    public void Leave() => isLeaving = true;

    /// <summary>Adds the voice to a block.</summary>
    public void Mix(Span<float> left, Span<float> right, float volume, MixBuffers buffers)
    {
        var pitch = Math.Clamp(Pitch, 1 / HighestPitch, HighestPitch);
        var count = (int)(fraction + left.Length * pitch) + 2;
        var window = buffers.Window.AsSpan(0, count * samples.Channels);
        var leaves = isLeaving;
        if (!reader.Read(place, window, Loops))
        {
            isPlaying = !leaves;
            return;
        }

        if (leaves)
            volume = 0;
        var (goalLeft, goalRight) = (Left * volume, Right * volume);
        if (isNew)
            (heardLeft, heardRight, extra, isNew) = (goalLeft, goalRight, Extra, false);
        var near = buffers.Left.AsSpan(0, count);
        var far = Unpack(window, near, buffers.Right.AsSpan(0, count), left.Length);
        var (stepLeft, stepRight) = ((goalLeft - heardLeft) / left.Length, (goalRight - heardRight) / right.Length);
        if (samples.Channels == 1)
            LayOnBoth(near, left, right, pitch, stepLeft, stepRight);
        else
        {
            Lay(near, left, pitch, heardLeft, stepLeft, ref softLeft);
            Lay(far, right, pitch, heardRight, stepRight, ref softRight);
        }
        (heardLeft, heardRight) = (goalLeft, goalRight);
        Advance(left.Length * pitch);
        if (leaves || place >= samples.Length)
            isPlaying = false;
    }

    // Turns what was read into one wave for each side.
    ReadOnlySpan<float> Unpack(ReadOnlySpan<short> window, Span<float> left, Span<float> right, int frames)
    {
        const float scale = 1 / 32768f;
        switch (samples.Channels)
        {
            case 1:
                for (var i = 0; i < left.Length; i++)
                    left[i] = window[i] * scale;
                return left;
            case 2:
                for (var i = 0; i < left.Length; i++)
                    (left[i], right[i]) = (window[i * 2] * scale, window[i * 2 + 1] * scale);
                return right;
            default:
                var goal = Clip.Sound.Recipe.ExtraRests && round % 2 == 1 ? 0 : Extra;
                var step = (goal - extra) * MathF.Min(1, frames / (ExtraFade * SoundClip.Rate)) / left.Length;
                for (var i = 0; i < left.Length; i++)
                {
                    extra += step;
                    left[i] = (window[i * 4] + window[i * 4 + 2] * extra) * scale;
                    right[i] = (window[i * 4 + 1] + window[i * 4 + 3] * extra) * scale;
                }
                return right;
        }
    }

    // Reads the wave at the wanted pitch and adds it, softened, while its strength glides to where it should be.
    void Lay(ReadOnlySpan<float> wave, Span<float> output, float pitch, float strength, float step, ref float soft)
    {
        var (at, heard, brightness) = (fraction, soft, Brightness);
        for (var i = 0; i < output.Length; i++)
        {
            var index = (int)at;
            var sample = wave[index] + (wave[index + 1] - wave[index]) * (at - index);
            heard += (sample - heard) * brightness;
            output[i] += heard * strength;
            strength += step;
            at += pitch;
        }
        soft = heard;
    }

    // The same for a wave that both sides share, in half the time.
    void LayOnBoth(ReadOnlySpan<float> wave, Span<float> left, Span<float> right, float pitch, float stepLeft, float stepRight)
    {
        var (at, heard, brightness) = (fraction, softLeft, Brightness);
        var (strengthLeft, strengthRight) = (heardLeft, heardRight);
        right = right[..left.Length];
        for (var i = 0; i < left.Length; i++)
        {
            var index = (int)at;
            var sample = wave[index] + (wave[index + 1] - wave[index]) * (at - index);
            heard += (sample - heard) * brightness;
            left[i] += heard * strengthLeft;
            right[i] += heard * strengthRight;
            strengthLeft += stepLeft;
            strengthRight += stepRight;
            at += pitch;
        }
        softLeft = heard;
    }

    void Advance(float frames)
    {
        var end = fraction + frames;
        place += (int)end;
        fraction = end - (int)end;
        if (!Loops || place < samples.Length)
            return;
        place %= samples.Length;
        round++;
    }
}
