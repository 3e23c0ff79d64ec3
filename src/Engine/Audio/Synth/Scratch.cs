using System.Buffers;

namespace Engine.Audio.Synth;

/// <summary>A borrowed buffer that is given back at the end of its scope. Its content is whatever was in it.</summary>
readonly struct Scratch(int length) : IDisposable
{
    const int LongestKept = 1 << 21;
    const int KeptOfEachSize = 16;

    // The game's own pool would hold on to this memory long after the last sound is made.
    static ArrayPool<float> pool = ArrayPool<float>.Create(LongestKept, KeptOfEachSize);

    readonly float[] rented = pool.Rent(length);

    public Span<float> Span => rented.AsSpan(0, length);

    public void Dispose() => pool.Return(rented);

    /// <summary>Lets go of all memory, until something is borrowed again.</summary>
    public static void Forget() => pool = ArrayPool<float>.Create(LongestKept, KeptOfEachSize);
}
