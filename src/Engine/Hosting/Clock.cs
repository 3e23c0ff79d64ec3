namespace Engine.Hosting;

/// <summary>The times of the running frame, and the one owner of the time scale.</summary>
public sealed class Clock
{
    // After a long hitch the game goes on where it was instead of jumping ahead.
    const float LongestFrame = 0.1f;

    readonly TimeProvider source;
    long lastTimestamp;
    int stepsLeft;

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

    /// <summary>A frame that lasts longer than a step of this pace has several. Fights are tuned at 60: in longer steps everybody reacts later, and the heroes lose more by it than their enemies.</summary>
    public int StepsPerSecond { get; set; } = 60;

    /// <summary>Frames begun so far.</summary>
    public int FrameCount { get; private set; }

    /// <summary>Scaled seconds since the last step. It holds for the whole step, whatever the time scale becomes meanwhile.</summary>
    public float DeltaTime { get; private set; }

    /// <summary>Seconds that the last frame really took, however long. Only the first step of a frame is told them, the others hear of 0.</summary>
    public float FrameSeconds { get; private set; }

    /// <summary>Seconds since the last step, whatever the time scale.</summary>
    public float UnscaledDeltaTime { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds played since the start, whatever the time scale.</summary>
    public double UnscaledTime { get; private set; }

    /// <summary>The date and time of the world outside.</summary>
    public DateTime UtcNow => source.GetUtcNow().UtcDateTime;

    /// <summary>Begins the next frame, with the first of its steps. Each has a part of the frame's time, so a slow machine shows fewer pictures of the same game.</summary>
    public void Advance()
    {
        var now = source.GetTimestamp();
        FrameSeconds = (float)source.GetElapsedTime(lastTimestamp, now).TotalSeconds;
        lastTimestamp = now;
        FrameCount++;
        var seconds = Math.Min(FrameSeconds, LongestFrame);
        var steps = Math.Max(1, (int)MathF.Round(seconds * StepsPerSecond));
        UnscaledDeltaTime = seconds / steps;
        stepsLeft = steps - 1;
        Pass();
    }

    /// <summary>Begins the next step of the same frame, if it has one more.</summary>
    public bool TryStep()
    {
        if (stepsLeft == 0)
            return false;
        stepsLeft--;
        FrameSeconds = 0;
        Pass();
        return true;
    }

    void Pass()
    {
        DeltaTime = UnscaledDeltaTime * TimeScale;
        Time += DeltaTime;
        UnscaledTime += UnscaledDeltaTime;
    }
}
