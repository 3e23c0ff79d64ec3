using Engine.Hosting;

namespace Engine.Tests.Reactive;

/// <summary>Collects what the game writes to its log during a test.</summary>
sealed class WrittenLog : IDisposable
{
    public WrittenLog() => Log.Written += Lines.Add;

    public List<LogEntry> Lines { get; } = [];

    public void Dispose() => Log.Written -= Lines.Add;
}
