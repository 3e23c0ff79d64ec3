namespace Game.Players;

/// <summary>Folders that a test deletes when it ends. Those of killed runs go with the first test on another day.</summary>
public static class TemporaryFolder
{
    const string Name = "hold-the-street";

    static TemporaryFolder()
    {
        foreach (var folder in Directory.EnumerateDirectories(Path.GetTempPath(), Name + "*"))
            if (Directory.GetLastWriteTimeUtc(folder) < DateTime.UtcNow.AddDays(-1))
                Delete(folder);
    }

    public static string Create() => Directory.CreateTempSubdirectory(Name).FullName;

    // Another run may be deleting it too.
    static void Delete(string folder)
    {
        try
        {
            Directory.Delete(folder, recursive: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
        }
    }
}
