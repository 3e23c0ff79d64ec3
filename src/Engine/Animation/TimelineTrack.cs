using Engine.Scenes;

namespace Engine.Animation;

/// <summary>What one object does in a timeline.</summary>
public sealed class TimelineTrack
{
    /// <summary>The name by which the game finds the track, to set its target.</summary>
    public string Name { get; set; } = "";

    /// <summary>The object that the track shows or moves. Without one it does nothing.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>What happens, and when.</summary>
    public List<TimelineClip> Clips { get; } = [];

    internal void SetTriggers(float after, float until)
    {
        foreach (var clip in Clips)
            if (clip.Trigger != null && clip.From > after && clip.From <= until)
                Target?.Get<Animator>()?.SetTrigger(clip.Trigger);
    }

    // A track that only triggers moves neither shows nor hides its object.
    internal void Show(float time)
    {
        var (isShown, hasShows) = (false, false);
        foreach (var clip in Clips)
            if (clip.Trigger == null)
                (isShown, hasShows) = (isShown || (time >= clip.From && time < clip.To), true);
        if (hasShows && Target != null)
            Target.Active = isShown;
    }
}

/// <summary>Shows the object of its track from one second to another, or triggers its animator.</summary>
public sealed class TimelineClip
{
    /// <summary>The second at which it begins.</summary>
    public float From { get; set; }

    /// <summary>The second at which the object goes out of sight again.</summary>
    public float To { get; set; } = float.PositiveInfinity;

    /// <summary>The trigger that is set instead of showing the object.</summary>
    public string? Trigger { get; set; }
}
