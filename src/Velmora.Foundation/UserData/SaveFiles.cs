using System.Buffers;
using System.Diagnostics;
using Engine.Hosting;

namespace Velmora.UserData;

/// <summary>The files of the saved game in their folder. Whenever the game is killed and whichever file is damaged, the next start finds the newest state that can be read.</summary>
public class SaveFiles(string folder)
{
    /// <summary>The folder's name in the game's data.</summary>
    public const string FolderName = "ud_data_v2";

    const string Main = "ud_data.dat";
    const string Temp = "ud_data.tmp";
    const string Backup = "ud_data.bak";

    // Another program may hold a file for a moment: a virus scanner, a backup.
    const int Attempts = 5;
    const int MillisecondsBetween = 50;

    static readonly (string Source, string Name)[] Copies = [("Main", Main), ("Temp", Temp), ("Backup", Backup)];

    readonly ArrayBufferWriter<byte> content = new();
    readonly List<string> rejected = [];
    readonly HashSet<string> held = [];
    string? origin;
    byte[]? firstSaved;
    bool isBackupAllowed;
    bool isBackupRefreshed;

    /// <summary>Whether there is a saved game.</summary>
    public bool Exists => File.Exists(PathOf(Main));

    /// <summary>What the last load had to give up.</summary>
    public SaveLoss Loss { get; private set; }

    /// <summary>Reads the first copy that is intact, or else the first that can be read at all; null when there is none. A copy that can't be read is reported with its source and the reason.</summary>
    /// <remarks>A file that the system does not hand over may well be intact. That ends the start, and all files stay as they are.</remarks>
    public UdRoot<T>? Load<T>(Func<UdArgs, T> factory, Action<string, string> onFailure) where T : UdObjectBase
    {
        UdRoot<T>? found = null;
        foreach (var (source, name) in Copies)
        {
            if (Read(name) is not { } bytes)
                continue;
            var root = Parse(name, bytes, factory, reason => onFailure(source, reason));
            var isIntact = root?.State == UdDocumentState.Intact;
            if (isIntact || found == null && root != null)
                (found, origin) = (root, name);
            if (isIntact)
                break;
            rejected.Add(name);
        }
        rejected.Remove(origin!);

        // A temporary file alone is a first save that was cut off.
        if (origin == Backup)
            Loss = SaveLoss.LatestProgress;
        else if (found?.State == UdDocumentState.Damaged)
            Loss = SaveLoss.Parts;
        else if (found == null && rejected.Exists(static name => name != Temp))
            Loss = SaveLoss.Everything;
        return found;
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

        firstSaved ??= content.WrittenSpan.ToArray();
        RefreshBackup();
    }

    /// <summary>Lets the game that was loaded take the place of the backup. Until a start has worked with it, the backup may be the only good one.</summary>
    public void AllowBackup()
    {
        isBackupAllowed = true;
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
    protected virtual void Move(string name, string newName) => Insist(name, () => File.Move(PathOf(name), PathOf(newName), overwrite: true));

    /// <summary>Gives whoever holds a file the time to let go of it.</summary>
    protected virtual void WaitForOthers() => Thread.Sleep(MillisecondsBetween);

    byte[]? Read(string name)
    {
        var start = Stopwatch.GetTimestamp();
        byte[] bytes = [];
        try
        {
            Insist(name, () => bytes = File.ReadAllBytes(PathOf(name)));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return IsMissing(exception) ? null : throw new StartFailedException($"The saved game can't be opened and was left as it is: {exception.Message}");
        }
        LogTime("Load", start);
        return bytes;
    }

    static UdRoot<T>? Parse<T>(string name, byte[] bytes, Func<UdArgs, T> factory, Action<string> onFailure) where T : UdObjectBase
    {
        var start = Stopwatch.GetTimestamp();
        try
        {
            var root = UdRoot.FromMemory(factory, bytes);
            LogTime("Deserialize", start);
            return root.State != UdDocumentState.Empty ? root : throw new InvalidDataException($"'{name}' holds no saved game");
        }
        catch (Exception exception)
        {
            onFailure(exception.Message);
            return null;
        }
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
        if (isBackupRefreshed || !isBackupAllowed || firstSaved == null)
            return;
        try
        {
            Write(Fresh, firstSaved);
            Move(Fresh, Backup);
            isBackupRefreshed = true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "Failed to create UserData backup: IOException");
        }
    }

    string PathOf(string name) => Path.Combine(folder, name);

    // Whoever has held a file all the time may do so for hours, and the game stands still while it waits. So from then on it tries once.
    void Insist(string name, Action step)
    {
        for (var attempt = held.Contains(name) ? Attempts : 1; ; attempt++)
            try
            {
                step();
                held.Remove(name);
                return;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException && !IsMissing(exception))
            {
                if (attempt == Attempts)
                {
                    held.Add(name);
                    throw;
                }
                WaitForOthers();
            }
    }

    static bool IsMissing(Exception exception) => exception is FileNotFoundException or DirectoryNotFoundException;

    static void LogTime(string step, long start)
    {
        Log.Info($"{step} UserData in {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
    }
}
