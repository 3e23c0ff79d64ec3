namespace Engine.Hosting;

/// <summary>Time that moves by the same step in each frame, however long the frame really took: runs repeat exactly, and ten minutes pass in seconds.</summary>
public sealed class SteppedTime : TimeProvider
{
    // Every usual frame rate divides this.
    const int TicksPerSecond = 720;

    readonly DateTimeOffset start = DateTimeOffset.UtcNow;
    long ticks;

    /// <summary>How many steps make a second.</summary>
    public int FramesPerSecond { get; set; } = 60;

    /// <inheritdoc/>
    public override long TimestampFrequency => TicksPerSecond;

    /// <summary>Moves on by one frame.</summary>
    public void Step() => ticks += TicksPerSecond / FramesPerSecond;

    /// <inheritdoc/>
    public override long GetTimestamp() => ticks;

    /// <inheritdoc/>
    public override DateTimeOffset GetUtcNow() => start.AddSeconds((double)ticks / TicksPerSecond);
}
