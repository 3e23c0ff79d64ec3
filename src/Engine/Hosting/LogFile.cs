using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Keeps every error of a run in the data folder, for whoever has no console: in <c>log.txt</c>, beside that of the run before.</summary>
/// <remarks>A flood of errors stays bounded. Its beginning, which tells the cause, is kept as the older file, and its end in the newer one.</remarks>
public sealed class LogFile : IDisposable
{
    const string Name = "log.txt";
    const string OlderName = "log.old.txt";
    const int MostBytes = 1 << 20;

    readonly string path;
    readonly string olderPath;
    bool isBeginningKept;

    /// <summary>Begins the log of a run. Only the game that holds the folder may.</summary>
    public LogFile(DataFolder data, string title)
    {
        (path, olderPath) = (PathIn(data), data.File(OlderName));
        Try(() =>
        {
            if (File.Exists(path))
                File.Move(path, olderPath, overwrite: true);
        });
        Append(path, $"{title} on {RuntimeInformation.OSDescription}, {RuntimeInformation.FrameworkDescription}");
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteCrash;
    }

    /// <summary>Where the log of a game is.</summary>
    public static string PathIn(DataFolder data) => data.File(Name);

    /// <summary>Adds a line to the log in a folder, even if another game is using it.</summary>
    public static void AppendTo(string folder, string line) => Append(Path.Combine(folder, Name), line);

    /// <summary>Ends the log.</summary>
    public void Dispose()
    {
        Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteCrash;
    }

    void Write(LogEntry entry)
    {
        if (entry.Level == LogLevel.Info)
            return;
        Try(KeepBounded);
        Append(path, entry.ToString());
    }

    void WriteCrash(object sender, UnhandledExceptionEventArgs crash) => Append(path, $"The game has crashed: {crash.ExceptionObject}");

    void KeepBounded()
    {
        if (new FileInfo(path) is not { Exists: true, Length: > MostBytes })
            return;
        if (isBeginningKept)
            File.Delete(path);
        else
            File.Move(path, olderPath, overwrite: true);
        isBeginningKept = true;
    }

    static void Append(string path, string line) => Try(() => File.AppendAllText(path, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line}{Environment.NewLine}"));

    // A folder that can't be written to costs the log, not the game.
    static void Try(Action write)
    {
        try
        {
            write();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
        }
    }
}
