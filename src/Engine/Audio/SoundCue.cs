using Engine.Scenes;

namespace Engine.Audio;

/// <summary>Plays a sound once each time its object becomes active: a hit, an explosion. The sound goes on when the object is gone.</summary>
public sealed class SoundCue : Component
{
    /// <summary>Name of the sound.</summary>
    public string Sound { get; set; } = "";

    /// <summary>The sound waits until the object is this near to the player's ears, in metres: a bullet that whistles past.</summary>
    public float Within { get; set; } = float.PositiveInfinity;

    internal bool IsDue { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnable() => IsDue = Sound != "";
}
