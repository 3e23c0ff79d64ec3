using System.Buffers;
using System.Diagnostics;
using Engine.Hosting;

namespace Velmora.UserData;

/// <summary>The files of the saved game in their folder. Whenever the game is killed and whichever file is damaged, the next start finds the newest state that can be read.</summary>
public class SaveFiles(string folder)
{
    /// The folder's name in the game's data.
    internal const string FolderName = "ud_data_v2";

    const string Main = "ud_data.dat";
    const string Temp = "ud_data.tmp";
    const string Backup = "ud_data.bak";

    // Another program may hold a file for a moment: a virus scanner, a backup.
    const int Attempts = 5;
    const int MillisecondsBetween = 50;

    static readonly (string Source, string Name)[] Copies = [("Main", Main), ("Temp", Temp), ("Backup", Backup)];

    readonly ArrayBufferWriter<byte> content = new();
    readonly List<string> rejected = [];
    string? origin;
    bool isBackupRefreshed;

    /// <summary>Whether there is a saved game.</summary>
    public bool Exists => File.Exists(PathOf(Main));

    /// <summary>Reads the first copy that is intact, or else the first that can be read at all; null when there is none. A copy that can't be read is reported with its source and the reason.</summary>
    public UdRoot<T>? Load<T>(Func<UdArgs, T> factory, Action<string, string> onFailure) where T : UdObjectBase
    {
        UdRoot<T>? damaged = null;
        foreach (var (source, name) in Copies)
            try
            {
                var root = Read(name, factory);
                if (damaged == null || root.State == UdDocumentState.Intact)
                    origin = name;
                if (root.State == UdDocumentState.Intact)
                    return root;
                rejected.Add(name);
                damaged ??= root;
            }
            catch (Exception exception) when (IsMissing(exception))
            {
            }
            catch (Exception exception)
            {
                rejected.Add(name);
                onFailure(source, exception.Message);
            }
        rejected.Remove(origin!);
        return damaged;
    }

    /// <summary>Writes the game. Fails with an IOException when the disk refuses; what was saved before is then still there.</summary>
    public void Save(UdRoot root)
    {
        var start = Stopwatch.GetTimestamp();
        content.ResetWrittenCount();
        UdRoot.Serialize(root, content);
        LogTime("Serialize", start);

        start = Stopwatch.GetTimestamp();
        try
        {
            Directory.CreateDirectory(folder);
            KeepWhatWasFound();
            Write(Temp, content.WrittenSpan);
            Move(Temp, Main);
        }
        catch (UnauthorizedAccessException exception)
        {
            throw new IOException(exception.Message, exception);
        }
        LogTime("Save", start);

        if (!isBackupRefreshed)
            RefreshBackup();
    }

    /// <summary>Deletes the saved game and its copies, so that the next start begins a new one.</summary>
    public void DeleteAll()
    {
        Directory.CreateDirectory(folder);
        foreach (var (_, name) in Copies)
            File.Delete(PathOf(name));
    }

    /// <summary>Puts another saved game in the place of this one. The next start loads it.</summary>
    public void Replace(ReadOnlySpan<byte> bytes)
    {
        DeleteAll();
        Write(Main, bytes);
    }

    /// <summary>Writes a file down to the disk.</summary>
    protected virtual void Write(string name, ReadOnlySpan<byte> bytes)
    {
        using var stream = new FileStream(PathOf(name), FileMode.Create, FileAccess.Write);
        stream.Write(bytes);
        stream.Flush(flushToDisk: true);
    }

    /// <summary>Renames a file, over another one if need be.</summary>
    protected virtual void Move(string name, string newName) => Insist(() => File.Move(PathOf(name), PathOf(newName), overwrite: true));

    UdRoot<T> Read<T>(string name, Func<UdArgs, T> factory) where T : UdObjectBase
    {
        var start = Stopwatch.GetTimestamp();
        byte[] bytes = [];
        Insist(() => bytes = File.ReadAllBytes(PathOf(name)));
        LogTime("Load", start);

        start = Stopwatch.GetTimestamp();
        var root = UdRoot.FromMemory(factory, bytes);
        LogTime("Deserialize", start);
        return root.State != UdDocumentState.Empty ? root : throw new InvalidDataException($"'{name}' holds no saved game");
    }

    // A damaged file may still be mended by hand, and the only good copy must not be the one that the save writes over.
    void KeepWhatWasFound()
    {
        foreach (var name in rejected.Where(name => File.Exists(PathOf(name))))
        {
            var aside = $"{name}.bad-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
            Move(name, aside);
            Log.Warning($"The saved game '{name}' can't be trusted and was put aside as '{aside}'");
        }
        rejected.Clear();

        if (origin == Temp && File.Exists(PathOf(Temp)))
            Move(Temp, Main);
        origin = Main;
    }

    // The backup holds the game as it was when this session first saved, and only ever takes over what reached the main file.
    void RefreshBackup()
    {
        const string Fresh = Backup + ".new";
        try
        {
            Write(Fresh, content.WrittenSpan);
            Move(Fresh, Backup);
            isBackupRefreshed = true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "Failed to create UserData backup: IOException");
        }
    }

    string PathOf(string name) => Path.Combine(folder, name);

    static void Insist(Action step)
    {
        for (var attempt = 1; ; attempt++)
            try
            {
                step();
                return;
            }
            catch (Exception exception) when (attempt < Attempts && exception is IOException or UnauthorizedAccessException && !IsMissing(exception))
            {
                Thread.Sleep(MillisecondsBetween);
            }
    }

    static bool IsMissing(Exception exception) => exception is FileNotFoundException or DirectoryNotFoundException;

    static void LogTime(string step, long start)
    {
        if (Log.IsInfoEnabled)
            Log.Info($"{step} UserData in {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
    }
}
