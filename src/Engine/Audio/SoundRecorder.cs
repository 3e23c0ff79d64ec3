using System.Text;

namespace Engine.Audio;

/// <summary>Writes what would be heard of a game without a sound device to a WAV file.</summary>
public sealed class SoundRecorder : IDisposable
{
    const int Channels = 2, BytesInSample = 2, HeaderLength = 44;

    readonly SoundWorld sounds;
    readonly BinaryWriter file;
    float[] piece = [];
    double time;
    long heard;

    /// <summary>Makes all sounds first: one that comes late would be missing.</summary>
    public SoundRecorder(SoundWorld sounds, string path)
    {
        this.sounds = sounds;
        file = new BinaryWriter(File.Create(path));
        file.Write(new byte[HeaderLength]);
        sounds.Bank.Start();
        while (!sounds.Bank.IsComplete)
            Thread.Sleep(1);
    }

    /// <summary>Records what is heard until the next frame.</summary>
    public void Listen(double seconds)
    {
        time += seconds;
        var frames = (int)((long)(time * SoundClip.Rate) - heard);
        heard += frames;
        if (piece.Length < frames * Channels)
            piece = new float[frames * Channels];
        var samples = piece.AsSpan(0, frames * Channels);
        sounds.Mixer.Fill(samples);
        foreach (var sample in samples)
            file.Write((short)(sample * short.MaxValue));
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        const int frameSize = Channels * BytesInSample;
        var size = (int)heard * frameSize;
        file.Seek(0, SeekOrigin.Begin);
        Write("RIFF");
        file.Write(HeaderLength - 8 + size);
        Write("WAVEfmt ");
        file.Write(16);
        file.Write((short)1); // plain samples
        file.Write((short)Channels);
        file.Write(SoundClip.Rate);
        file.Write(SoundClip.Rate * frameSize);
        file.Write((short)frameSize);
        file.Write((short)(BytesInSample * 8));
        Write("data");
        file.Write(size);
        file.Dispose();
    }

    void Write(string word) => file.Write(Encoding.ASCII.GetBytes(word));
}
