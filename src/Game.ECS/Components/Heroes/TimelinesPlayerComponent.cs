using Engine.Animation;

namespace Game.ECS.Components.Heroes;

/// The timelines that a hero's casts can ask for.
public struct TimelinesPlayerComponent
{
    public TimelinePlayer[] timelinePlayers;

    public readonly TimelinePlayer? GetTimeline(string key)
    {
        foreach (var player in timelinePlayers ?? [])
            if (player.key == key)
                return player;
        return null;
    }

    /// Tells the tracks of this name, in all timelines, whom they are about.
    public readonly void SetGenericBinding(string trackName, SceneObject target)
    {
        foreach (var player in timelinePlayers ?? [])
            player.director.Bind(trackName, target);
    }
}

public sealed class TimelinePlayer
{
    public string key;
    public Timeline director;
}

public sealed class TimelinesPlayerProvider : Provider<TimelinesPlayerComponent>;

/// One of the hero's timelines is playing.
public struct TimelineAnimationMarker
{
    public Timeline activeDirector;
}
