namespace Engine.Audio.Synth;

/// <summary>Two channels that grow while layers are laid on them. Their memory is borrowed.</summary>
sealed class Tape : IDisposable
{
    Scratch left = new(SoundClip.Rate), right = new(SoundClip.Rate);

    public int Length { get; private set; }

    public Span<float> Left => left.Span[..Length];

    public Span<float> Right => right.Span[..Length];

    public float Peak => MathF.Max(Waves.Peak(Left), Waves.Peak(Right));

    /// <summary>Adds a wave. Pan goes from -1, left, to 1, right, at constant power.</summary>
    public void Add(ReadOnlySpan<float> wave, int start, float level, float pan)
    {
        Extend(start + wave.Length);
        var (toLeft, toRight) = Panning.Gains(pan);
        Waves.Add(Left[start..], wave, level * toLeft);
        Waves.Add(Right[start..], wave, level * toRight);
    }

    /// <summary>Makes the tape longer, if it is shorter.</summary>
    public void Extend(int length)
    {
        if (length <= Length)
            return;
        Extend(ref left, length);
        Extend(ref right, length);
        Length = length;
    }

    /// <summary>Leaves out everything behind a length.</summary>
    public void Cut(int length) => Length = length;

    /// <summary>Shortens the tape so that its end fades into its beginning.</summary>
    public void Close(int joint)
    {
        joint = Math.Min(joint, Length / 2);
        Close(Left, joint);
        Close(Right, joint);
        Length -= joint;
    }

    /// <summary>Lays a copy of the whole tape behind it.</summary>
    public void Repeat()
    {
        var length = Length;
        Extend(length * 2);
        Left[..length].CopyTo(Left[length..]);
        Right[..length].CopyTo(Right[length..]);
    }

    /// <summary>Keeps only a part, in one channel or two.</summary>
    public Recording Record(int start, int length, bool isStereo)
    {
        var recording = new Recording(Left.Slice(start, length).ToArray(), isStereo ? Right.Slice(start, length).ToArray() : null);
        if (!isStereo)
        {
            Waves.Add(recording.Left, Right[start..], 1);
            Waves.Scale(recording.Left, 0.5f);
        }
        return recording;
    }

    public void Dispose()
    {
        left.Dispose();
        right.Dispose();
    }

    void Extend(ref Scratch channel, int length)
    {
        if (length > channel.Span.Length)
        {
            var longer = new Scratch(Math.Max(length, Length * 2));
            channel.Span[..Length].CopyTo(longer.Span);
            channel.Dispose();
            channel = longer;
        }
        channel.Span[Length..length].Clear();
    }

    static void Close(Span<float> channel, int joint)
    {
        var end = channel[^joint..];
        for (var i = 0; i < joint; i++)
            channel[i] = channel[i] * MathF.Sqrt((float)i / joint) + end[i] * MathF.Sqrt(1 - (float)i / joint);
    }
}
