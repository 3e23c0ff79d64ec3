using System.Globalization;
using System.Text;
using Engine.Hosting;
using Velmora.Diagnostics;

namespace Velmora;

/// <summary>Writes down what the game tells its services, a line of JSON for each call. It holds the newest megabyte at most and never leaves the machine.</summary>
public sealed class ServiceJournal
{
    const string FileName = "journal.jsonl";
    const string OldFileName = "journal.old.jsonl";
    const int MostBytes = 512 * 1024;
    const int MostCharsInMemory = 16 * 1024;

    readonly DataFolder folder;
    readonly Clock clock;
    readonly StringBuilder lines = new();
    bool isPutAway;
    bool isBroken;

    /// <summary>A journal in the game's data folder. It is up to date whenever the player looks at something else.</summary>
    public ServiceJournal(DataFolder folder, Clock clock, Lifecycle lifecycle)
    {
        (this.folder, this.clock) = (folder, clock);
        lifecycle.FocusLost += Flush;
        lifecycle.PauseChanged += PutAway;
        lifecycle.Quitting += () => PutAway(true);
    }

    /// <summary>Notes one call and its details, which are JSON too. Any thread may write.</summary>
    public void Write(string service, string call, string json = "null")
    {
        lock (lines)
        {
            if (isBroken)
                return;
            lines.Append(CultureInfo.InvariantCulture, $$"""{"time": "{{clock.UtcNow:yyyy-MM-ddTHH:mm:ss.fffZ}}", "service": "{{service}}", "call": "{{call}}", "with": {{json}}}""").Append('\n');
            if (isPutAway || lines.Length > MostCharsInMemory)
                Flush();
        }
    }

    /// <summary>Notes one call with its details by name.</summary>
    public void Write(string service, string call, IEnumerable<KeyValuePair<string, object?>> details) => Write(service, call, JsonText.Write(details));

    /// <summary>Brings what was noted to the disk.</summary>
    public void Flush()
    {
        lock (lines)
        {
            if (lines.Length == 0)
                return;
            try
            {
                Append(Encoding.UTF8.GetBytes(lines.ToString()));
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // Nobody misses the journal, and an error in the log would be the next thing to note here.
                isBroken = true;
            }
            lines.Clear();
        }
    }

    void Append(byte[] bytes)
    {
        var path = folder.File(FileName);
        if (File.Exists(path) && new FileInfo(path).Length + bytes.Length > MostBytes)
            File.Move(path, folder.File(OldFileName), overwrite: true);
        File.AppendAllBytes(path, bytes);
    }

    // After this the game may end without another call.
    void PutAway(bool isPutAway)
    {
        this.isPutAway = isPutAway;
        Flush();
    }
}
