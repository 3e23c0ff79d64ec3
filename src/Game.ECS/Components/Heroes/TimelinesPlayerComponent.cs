using Engine.Animation;

namespace Game.ECS.Components.Heroes;

/// <summary>The timelines that a hero's casts can ask for.</summary>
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

    /// <summary>Tells the tracks of this name, in all timelines, whom they are about.</summary>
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

/// <summary>One of the hero's timelines is playing.</summary>
public struct TimelineAnimationMarker
{
    public Timeline activeDirector;
}
