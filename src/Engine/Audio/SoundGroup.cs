namespace Engine.Audio;

/// <summary>Kinds of sounds whose loudness the game sets apart from each other.</summary>
public enum SoundGroup
{
    /// <summary>What happens in the world: shots, steps, blasts.</summary>
    Effects,

    /// <summary>What is always in the air: wind, engines, far voices.</summary>
    Ambience,

    /// <summary>Music.</summary>
    Music,

    /// <summary>Buttons, screens and rewards.</summary>
    Interface,

    /// <summary>Spoken words.</summary>
    Voice,
}
