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

    /// <summary>Opens the folder, making it if need be; fails with a sentence for the player when it can't be written to or another game uses it.</summary>
    public static DataFolder Open(string path)
    {
        try
        {
            path = System.IO.Path.GetFullPath(path);
            Directory.CreateDirectory(path);
            return new DataFolder(path, Claim(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new StartFailedException(exception switch
            {
                UnauthorizedAccessException => $"The game may not write to its data folder '{path}'.",
                _ when System.IO.File.Exists(path) => $"'{path}' is a file, so it can't be the data folder.",
                _ when IsHeldByAnother(exception) => $"The game is already running with the data folder '{path}'.",
                _ => $"'{path}' can't be the data folder: {exception.Message}",
            });
        }
    }

    /// <summary>Whether a game runs with this folder.</summary>
    public static bool IsInUse(string path)
    {
        try
        {
            Claim(path).Dispose();
            return false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return IsHeldByAnother(exception);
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

    static FileStream Claim(string path) => new(System.IO.Path.Combine(path, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);

    // A sharing violation on Windows, EWOULDBLOCK elsewhere.
    static bool IsHeldByAnother(Exception exception) =>
        exception.HResult == (OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35);
}
