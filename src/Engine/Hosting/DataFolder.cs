namespace Engine.Hosting;

/// <summary>The folder that holds everything the game keeps on this machine. One running game owns it.</summary>
public sealed class DataFolder : IDisposable
{
    readonly FileStream claim;

    DataFolder(string path, FileStream claim)
    {
        Path = path;
        this.claim = claim;
    }

    /// <summary>Full path of the folder.</summary>
    public string Path { get; }

    /// <summary>Opens the folder, making it if need be; fails with a sentence for the player when another game uses it.</summary>
    public static DataFolder Open(string path)
    {
        path = System.IO.Path.GetFullPath(path);
        try
        {
            Directory.CreateDirectory(path);
            var claim = new FileStream(System.IO.Path.Combine(path, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return new DataFolder(path, claim);
        }
        catch (UnauthorizedAccessException)
        {
            throw new StartFailedException($"The game may not write to its data folder '{path}'.");
        }
        catch (IOException exception) when (exception is not (PathTooLongException or DirectoryNotFoundException))
        {
            throw new StartFailedException(System.IO.File.Exists(path)
                ? $"'{path}' is a file, so it can't be the data folder."
                : $"The game is already running with the data folder '{path}'.");
        }
    }

    /// <summary>Full path of a file in the folder.</summary>
    public string File(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Replaces a file so that a crash at any moment leaves either the old or the new content, never half of it.</summary>
    public void Replace(string name, ReadOnlySpan<byte> content)
    {
        var target = File(name);
        var fresh = target + ".new";
        using (var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        System.IO.File.Move(fresh, target, overwrite: true);
    }

    /// <summary>Lets another game use the folder.</summary>
    public void Dispose() => claim.Dispose();
}
