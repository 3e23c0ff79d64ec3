using Engine.Hosting;

namespace Engine.Tests.Reactive;

/// Collects what the game writes to its log during a test.
sealed class WrittenLog : IDisposable
{
    public WrittenLog() => Log.Written += Lines.Add;

    public List<LogEntry> Lines { get; } = [];

    public void Dispose() => Log.Written -= Lines.Add;
}
