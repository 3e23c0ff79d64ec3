/*
 * Keeps rendered recordings on disk, so that a sound whose recipe is unchanged can be loaded at
 * the next start. Save writes a header and the samples to the path that PathOf derives from the
 * recipe; Load derives the same path and leaves the file to Read, which checks its size before it
 * takes samples. File errors that these methods catch don't reach the caller: Load gives null, a
 * failed write ends saving and cleaning for this instance, and a failed cleaning is only logged.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Engine.Hosting;

namespace Engine.Audio.Mixing;

/// <summary>Finished sounds on disk. A file is named after everything that shaped its sound, so it is never out of date.</summary>
// Each file has the number of recordings, their channels, the length of each in frames, and then all samples.
sealed class SoundCache(string folder)
{
    const string Ending = ".pcm";

    // Another synthesiser gives other sounds.
    static readonly string Version = typeof(SoundCache).Module.ModuleVersionId.ToString();

    /// <summary>
    /// Set by the first failed write and never reset, so a full disk gives one warning and not one
    /// for each sound.
    /// </summary>
    bool isBroken;

    /// <summary>The recordings of a sound, if they were kept.</summary>
    public Samples[]? Load(Sound sound)
    {
        var path = PathOf(sound);
        try
        {
            return File.Exists(path) ? Read(path, sound) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The EndOfStreamException from Read is an IOException, so a file of the wrong size
            // also counts as not kept.
            return null;
        }
    }

    public void Save(Sound sound, HeldSamples[] recordings)
    {
        if (isBroken)
            return;
        var path = PathOf(sound);
        try
        {
            CacheFile.Write(path, file =>
            {
                // Only the first recording's channels are stored, so all must have the same
                // number, and there must be at least one. Two stereo recordings of 100 and 200
                // frames give 2, 2, 100, 200.
                int[] header = [recordings.Length, recordings[0].Channels, .. recordings.Select(recording => recording.Length)];
                file.Write(MemoryMarshal.AsBytes(header.AsSpan()));
                foreach (var recording in recordings)
                    file.Write(MemoryMarshal.AsBytes(recording.Data));
            });
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            isBroken = true;
            Log.Warning($"Sounds can't be kept for the next start: {exception.Message}");
        }
    }

    /// <summary>Deletes what none of the game's sounds needs any more.</summary>
    public void Clean(IEnumerable<Sound> sounds)
    {
        if (isBroken)
            return;
        var needed = sounds.Select(PathOf).ToHashSet();
        try
        {
            // GetFiles and PathOf both put the folder before the name, so whole paths can be
            // compared. Other files in the folder go too, whatever their ending.
            foreach (var path in Directory.GetFiles(folder))
                if (!needed.Contains(path))
                    File.Delete(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old sounds can't be deleted: {exception.Message}");
        }
    }

    string PathOf(Sound sound)
    {
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(Version + sound.Recipe.Text));
        return Path.Combine(folder, $"{sound.Name}-{Convert.ToHexStringLower(hash.AsSpan(0, 8))}{Ending}");
    }

    static Samples[] Read(string path, Sound sound)
    {
        using var file = CacheFile.Open(path);
        var (count, channels) = (file.ReadInt32(), file.ReadInt32());
        var lengths = new int[sound.Clips.Count];
        file.BaseStream.ReadExactly(MemoryMarshal.AsBytes(lengths.AsSpan()));
        var start = (int)file.BaseStream.Position;
        // One stereo recording of 1000 frames has 12 bytes of header and 4000 of samples: 4012
        // without the checksum. The sum is a long because an int could overflow.
        if (count != lengths.Length || file.BaseStream.Length - CacheFile.ChecksumSize != start + lengths.Sum(length => (long)length * channels * sizeof(short)))
            throw new EndOfStreamException();
        // A stream needs a handle of its own, since the one above closes when this method returns.
        return sound.Recipe.IsLong
            ? [new StreamedSamples(File.OpenHandle(path), start, channels, lengths[0])]
            : [.. lengths.Select(length => ReadSamples(file.BaseStream, length, channels))];
    }

    static HeldSamples ReadSamples(Stream file, int length, int channels)
    {
        var data = new short[length * channels];
        file.ReadExactly(MemoryMarshal.AsBytes(data.AsSpan()));
        return new HeldSamples(data, channels);
    }
}
