using System.Runtime.CompilerServices;

namespace Engine.Hosting;

/// <summary>The game's log. Sinks decide where lines go; a test or a report service can add its own.</summary>
public static class Log
{
    // Files are read on several threads, and listeners expect one line at a time.
    static readonly Lock oneAtATime = new();

    /// <summary>Lines below this level are dropped.</summary>
    public static LogLevel Level { get; set; } = LogLevel.Info;

    /// <summary>Receives every line that passes the level.</summary>
    public static event Action<LogEntry>? Written;

    /// <summary>Whether plain lines pass.</summary>
    public static bool IsInfoEnabled => Level <= LogLevel.Info;

    /// <summary>Something worth knowing.</summary>
    public static void Info(string message) => Write(LogLevel.Info, message, null);

    /// <summary>Something worth knowing, with values in it. Players keep no log, so the text is only made where plain lines pass.</summary>
    public static void Info(InfoText message)
    {
        if (IsInfoEnabled)
            Write(LogLevel.Info, message.ToStringAndClear(), null);
    }

    /// <summary>Something odd that the game can live with.</summary>
    public static void Warning(string message) => Write(LogLevel.Warning, message, null);

    /// <summary>Something that is broken.</summary>
    public static void Error(string message) => Write(LogLevel.Error, message, null);

    /// <summary>An exception that was caught, with what failed because of it.</summary>
    public static void Exception(Exception exception, string message) => Write(LogLevel.Error, message, exception);

    static void Write(LogLevel level, string message, Exception? exception)
    {
        if (level < Level)
            return;
        try
        {
            lock (oneAtATime)
                Written?.Invoke(new LogEntry(level, message, exception));
        }
        catch (IOException)
        {
            // The terminal was closed, or the disk is full. What logs here, a save for instance, must not fail for that.
        }
    }
}

/// <summary>What the compiler makes of an interpolated text that is given to <see cref="Log.Info(InfoText)"/>.</summary>
[InterpolatedStringHandler]
public ref struct InfoText
{
    DefaultInterpolatedStringHandler text;

    /// <summary>Begins a text, if anybody will read it.</summary>
    public InfoText(int literalLength, int formattedCount, out bool isRead)
    {
        isRead = Log.IsInfoEnabled;
        if (isRead)
            text = new(literalLength, formattedCount);
    }

    /// <summary>Adds what stands between the values.</summary>
    public void AppendLiteral(string value) => text.AppendLiteral(value);

    /// <summary>Adds a value.</summary>
    public void AppendFormatted<T>(T value, string? format = null) => text.AppendFormatted(value, format);

    internal string ToStringAndClear() => text.ToStringAndClear();
}

/// <summary>How much a log line matters.</summary>
public enum LogLevel
{
    /// <summary>Worth knowing.</summary>
    Info,

    /// <summary>Odd, but the game goes on.</summary>
    Warning,

    /// <summary>Broken.</summary>
    Error,
}

/// <summary>One line of the log.</summary>
public readonly record struct LogEntry(LogLevel Level, string Message, Exception? Exception)
{
    /// <inheritdoc/>
    public override string ToString() => Exception == null ? $"{Level}: {Message}" : $"{Level}: {Message}: {Exception}";
}
