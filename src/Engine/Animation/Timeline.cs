using Engine.Scenes;

namespace Engine.Animation;

/// <summary>Lets several things happen in step, such as the move, the flashes and the smoke of one great shot.</summary>
public sealed class Timeline : Component, IFrameUpdate
{
    // A little before 0, so that clips at 0 are still to come.
    const float BeforeStart = -1e-6f;

    float time;

    /// <summary>Seconds until everything is over.</summary>
    public float Length { get; set; } = 1;

    /// <summary>What happens, one thing a track.</summary>
    public List<TimelineTrack> Tracks { get; } = [];

    /// <summary>Whether it is under way.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Sets the object that a track shows or moves. False if there is no such track.</summary>
    public bool Bind(string track, SceneObject? target)
    {
        var found = Tracks.Find(other => other.Name == track);
        if (found != null)
            found.Target = target;
        return found != null;
    }

    /// <summary>Begins anew.</summary>
    public void Play()
    {
        (IsPlaying, time) = (true, BeforeStart);
        Show();
    }

    /// <summary>Ends at once, and hides what only clips show.</summary>
    public void Stop()
    {
        if (!IsPlaying)
            return;
        (IsPlaying, time) = (false, float.PositiveInfinity);
        Show();
    }

    /// <inheritdoc/>
    public void OnUpdate(float deltaTime)
    {
        if (!IsPlaying)
            return;
        var from = time;
        time += deltaTime;
        foreach (var track in Tracks)
            track.SetTriggers(from, time);
        if (time < Length)
            Show();
        else
            Stop();
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => Stop();

    void Show()
    {
        foreach (var track in Tracks)
            track.Show(MathF.Max(0, time));
    }
}
