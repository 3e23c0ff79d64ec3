using System.Diagnostics;
using Engine.Hosting;

namespace Velmora.Diagnostics;

/// <summary>Measures a named piece of start-up or loading work; logs and reports it when it ends.</summary>
public struct DebugTimer : IDisposable
{
    readonly string category;
    readonly string name;
    Stopwatch? watch;

    DebugTimer(string category, string name)
    {
        this.category = category;
        this.name = name;
        watch = Stopwatch.StartNew();
    }

    /// <summary>The time measured so far.</summary>
    public readonly TimeSpan Elapsed => watch?.Elapsed ?? TimeSpan.Zero;

    /// <summary>A timer that runs.</summary>
    public static DebugTimer Create(string category, string name) => new(category, name);

    /// <summary>Time does not count until the timer is resumed.</summary>
    public readonly void Pause() => watch?.Stop();

    /// <summary>Time counts again.</summary>
    public readonly void Resume() => watch?.Start();

    /// <summary>Ends the timer, logs and reports it.</summary>
    public void Dispose() => Dispose(logResults: true);

    /// <summary>Ends the timer; a quiet end neither logs nor reports.</summary>
    public void Dispose(bool logResults)
    {
        if (watch == null)
            return;
        if (logResults)
            Tell();
        watch = null;
    }

    readonly void Tell()
    {
        var milliseconds = (long)Elapsed.TotalMilliseconds;
        Log.Info($"[DT] {category}/{name} done in {milliseconds} ms");
        CoreAnalytics.ReportEvent("debug_timer", new Dictionary<string, object?>
        {
            [category] = name,
            ["seconds"] = (long)Elapsed.TotalSeconds,
            ["millis"] = milliseconds,
        });
    }
}
