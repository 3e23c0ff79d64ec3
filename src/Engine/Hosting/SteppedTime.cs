namespace Engine.Hosting;

/// <summary>Time that moves by one sixtieth of a second a frame, however long the frame really took: runs repeat exactly, and ten minutes pass in seconds.</summary>
public sealed class SteppedTime : TimeProvider
{
    const int FramesPerSecond = 60;

    readonly DateTimeOffset start = DateTimeOffset.UtcNow;
    long frame;

    /// <inheritdoc/>
    public override long TimestampFrequency => FramesPerSecond;

    /// <summary>Moves on by one frame.</summary>
    public void Step() => frame++;

    /// <inheritdoc/>
    public override long GetTimestamp() => frame;

    /// <inheritdoc/>
    public override DateTimeOffset GetUtcNow() => start.AddSeconds((double)frame / FramesPerSecond);
}
