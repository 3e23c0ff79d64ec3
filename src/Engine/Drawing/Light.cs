using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>The sun, which shines along the object's own +Z and throws shadows, or a lamp. The newest sun and the brightest lamp count.</summary>
public sealed class Light : Component
{
    /// <summary>Whether this is the sun or a lamp.</summary>
    public LightKind Kind { get; set; }

    /// <summary>Colour of the light.</summary>
    public Colour Colour { get; set; } = Colour.Parse("#FFDCAE");

    /// <summary>Strength; a sunny afternoon is 1.5.</summary>
    public float Intensity { get; set; } = 1.5f;
}

/// <summary>What kind of light shines.</summary>
public enum LightKind
{
    /// <summary>The same light everywhere, with shadows.</summary>
    Sun,

    /// <summary>Light from one point that fades with the distance: a lamp, an explosion.</summary>
    Lamp,
}
