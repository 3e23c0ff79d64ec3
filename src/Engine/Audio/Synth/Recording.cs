namespace Engine.Audio.Synth;

/// <summary>A sound while it is made: samples in one channel or two.</summary>
sealed class Recording(float[] left, float[]? right = null)
{
    public float[] Left => left;

    public float[] Right => right ?? left;

    public bool IsStereo => right != null;

    public int Length => left.Length;

    public static Recording Stereo(int length) => new(new float[length], new float[length]);

    public void Amplify(float gain)
    {
        Waves.Scale(left, gain);
        if (right != null)
            Waves.Scale(right, gain);
    }

    public void Amplify(ReadOnlySpan<float> gains)
    {
        Waves.Multiply(left, gains);
        if (right != null)
            Waves.Multiply(right, gains);
    }

    /// <summary>Lets the last samples fade to silence.</summary>
    public void FadeOut(int samples)
    {
        samples = Math.Min(samples, Length);
        for (var i = 0; i < samples; i++)
        {
            left[^(i + 1)] *= (float)i / samples;
            if (right != null)
                right[^(i + 1)] *= (float)i / samples;
        }
    }

    /// <summary>Adds another recording of the same length.</summary>
    public void Add(Recording other, float gain)
    {
        Waves.Add(left, other.Left, gain);
        if (right != null)
            Waves.Add(right, other.Right, gain);
    }

    public void Clear()
    {
        Array.Clear(left);
        if (right != null)
            Array.Clear(right);
    }
}
