namespace Engine.Hosting;

/// <summary>The times of the running frame, and the one owner of the time scale.</summary>
public sealed class Clock
{
    // After a long hitch the game goes on where it was instead of jumping ahead.
    const float LongestFrame = 0.1f;

    readonly TimeProvider source;
    long lastTimestamp;

    /// <summary>A clock that follows a source: the system's time, or steps.</summary>
    public Clock(TimeProvider source)
    {
        this.source = source;
        lastTimestamp = source.GetTimestamp();
    }

    /// <summary>Stops scaled time; everything that runs on unscaled time goes on.</summary>
    public bool IsPaused { get; set; }

    /// <summary>How fast scaled time runs while the game is not paused: 1 is normal.</summary>
    public float SlowMotion { get; set; } = 1;

    /// <summary>How fast scaled time runs now.</summary>
    public float TimeScale => IsPaused ? 0 : SlowMotion;

    /// <summary>Frames begun so far.</summary>
    public int FrameCount { get; private set; }

    /// <summary>Scaled seconds since the last frame. It holds for the whole frame, whatever the time scale becomes meanwhile.</summary>
    public float DeltaTime { get; private set; }

    /// <summary>Seconds that the last frame really took, however long.</summary>
    public float FrameSeconds { get; private set; }

    /// <summary>Seconds since the last frame, whatever the time scale.</summary>
    public float UnscaledDeltaTime { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds played since the start, whatever the time scale.</summary>
    public double UnscaledTime { get; private set; }

    /// <summary>The date and time of the world outside.</summary>
    public DateTime UtcNow => source.GetUtcNow().UtcDateTime;

    /// <summary>Begins the next frame.</summary>
    public void Advance()
    {
        var now = source.GetTimestamp();
        FrameSeconds = (float)source.GetElapsedTime(lastTimestamp, now).TotalSeconds;
        UnscaledDeltaTime = Math.Min(FrameSeconds, LongestFrame);
        lastTimestamp = now;
        DeltaTime = UnscaledDeltaTime * TimeScale;
        Time += DeltaTime;
        UnscaledTime += UnscaledDeltaTime;
        FrameCount++;
    }
}
