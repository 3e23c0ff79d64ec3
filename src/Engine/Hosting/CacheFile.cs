using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Files of things that can be made anew. Each ends with a checksum, so that damage costs only the time to make it again.</summary>
static class CacheFile
{
    public const int ChecksumSize = sizeof(uint);

    /// <summary>Puts a whole file in place, or none.</summary>
    public static void Write(string path, Action<Stream> writeContent)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var fresh = $"{path}.{Environment.CurrentManagedThreadId}";
        using (var file = File.Create(fresh))
        {
            writeContent(file);
            Span<byte> checksum = stackalloc byte[ChecksumSize];
            BinaryPrimitives.WriteUInt32LittleEndian(checksum, Sum(file, file.Length));
            file.Write(checksum);
        }
        File.Move(fresh, path, overwrite: true);
    }

    /// <summary>Opens a file at its beginning. A damaged one is an IOException.</summary>
    public static BinaryReader Open(string path)
    {
        var reader = new BinaryReader(File.OpenRead(path));
        try
        {
            var file = reader.BaseStream;
            if (Sum(file, file.Length - ChecksumSize) != reader.ReadUInt32())
                throw new IOException("it is damaged");
            file.Position = 0;
            return reader;
        }
        catch
        {
            reader.Dispose();
            throw;
        }
    }

    static uint Sum(Stream file, long length)
    {
        Span<ulong> words = stackalloc ulong[4096];
        var bytes = MemoryMarshal.AsBytes(words);
        var sum = uint.MaxValue; // from zero, a file of zeros would pass
        file.Position = 0;
        for (var left = length; left > 0; left -= bytes.Length)
        {
            bytes.Clear();
            file.ReadExactly(bytes[..(int)Math.Min(left, bytes.Length)]);
            foreach (var word in words)
                sum = BitOperations.Crc32C(sum, word);
        }
        return sum;
    }
}
