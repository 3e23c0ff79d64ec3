/*
 * Keeps samples interleaved in one array that Of fills and Read copies from; as the caller names
 * the frame each time and no position is kept, Open can hand out this same object.
 */
using Engine.Audio.Synth;

namespace Engine.Audio.Mixing;

/// <summary>Samples in memory. All voices read from the same ones.</summary>
sealed class HeldSamples(short[] data, int channels) : Samples(channels, data.Length / channels), ISampleReader
{
    public ReadOnlySpan<short> Data => data;

    /// <summary>Lays recordings side by side, so that they run in step.</summary>
    public static HeldSamples Of(Recording[] recordings)
    {
        float[][] channels = [.. recordings.SelectMany(recording => recording.IsStereo ? [recording.Left, recording.Right] : new[] { recording.Left })];
        // The first recording sets the length: a shorter one ends in silence, and none may be
        // longer.
        var data = new short[recordings[0].Length * channels.Length];
        for (var channel = 0; channel < channels.Length; channel++)
            for (var i = 0; i < channels[channel].Length; i++)
                data[i * channels.Length + channel] = (short)MathF.Round(Math.Clamp(channels[channel][i], -1, 1) * short.MaxValue);
        return new HeldSamples(data, channels.Length);
    }

    public override ISampleReader Open() => this;

    public bool Read(int frame, Span<short> target, bool loops)
    {
        // With ten values in two channels, reading six from frame 4 takes two at index 8, then, if
        // it loops, four from index 0.
        for (var at = frame * Channels; target.Length > 0; at = 0)
        {
            var part = data.AsSpan(at, Math.Min(data.Length - at, target.Length));
            part.CopyTo(target);
            target = target[part.Length..];
            if (!loops)
            {
                target.Clear();
                break;
            }
        }
        return true;
    }
}
