using Engine.Tasks;

namespace Engine.Hosting;

/// <summary>Links that the player opens while the game runs. The system starts the program anew for each of them; that one hands the link over and ends.</summary>
public sealed class OpenedLinks : IDisposable
{
    const string FileName = "opened-link";

    readonly string path;
    readonly Lifecycle lifecycle;
    readonly FileSystemWatcher? watcher;

    /// <summary>Tells the game of every link that arrives in its data folder.</summary>
    public OpenedLinks(DataFolder data, TaskLoop tasks, Lifecycle lifecycle)
    {
        this.lifecycle = lifecycle;
        path = data.File(FileName);
        try
        {
            watcher = new FileSystemWatcher(data.Path, FileName);
            watcher.Renamed += (_, _) => tasks.Post(_ => Take(), null);
            watcher.EnableRaisingEvents = true;
        }
        catch (IOException exception)
        {
            // Operating systems watch only so many folders at a time.
            Log.Warning($"Links that are opened while the game runs won't reach it: {exception.Message}");
        }
    }

    /// <summary>Leaves a link for the game that runs with this data folder.</summary>
    public static void HandOver(string folder, string link)
    {
        var path = Path.Combine(folder, FileName);
        File.WriteAllText($"{path}.new", link);
        File.Move($"{path}.new", path, overwrite: true);
    }

    /// <summary>Links that come from now on are left alone.</summary>
    public void Dispose() => watcher?.Dispose();

    void Take()
    {
        try
        {
            var link = File.ReadAllText(path);
            File.Delete(path);
            lifecycle.OpenLink(link);
        }
        catch (IOException exception)
        {
            Log.Warning($"An opened link can't be read: {exception.Message}");
        }
    }
}
