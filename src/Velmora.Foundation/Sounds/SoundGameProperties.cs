using Velmora.GameProperties;

namespace Velmora.Sounds;

/// <summary>What the player wants to hear.</summary>
public static class SoundGameProperties
{
    /// <summary>Whether there are sounds.</summary>
    public static readonly BoolGamePropertyName Sound = new("Sound", true);

    /// <summary>Whether there is music.</summary>
    public static readonly BoolGamePropertyName Music = new("Music", true);

    /// <summary>How loud everything is, from 0 to 1. Half is as loud as it was mixed.</summary>
    public static readonly FloatGamePropertyName Volume = new("Volume", 0.5f);
}
