using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>A flat mark in the world: a target ring, a soft shadow, a spot of light.</summary>
public sealed class Sprite : Component
{
    /// <summary>Its outline.</summary>
    public SpriteForm Form { get; set; }

    /// <summary>Width and height in metres, with everything soft or round about it.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Colour; alpha makes it transparent.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Width of the line in metres; 0 fills the whole form.</summary>
    public float Line { get; set; }

    /// <summary>How far the edge fades inwards, in metres.</summary>
    public float Softness { get; set; }

    /// <summary>Whether the mark adds light instead of covering what is behind it.</summary>
    public bool Glowing { get; set; }

    /// <summary>Whether the mark always turns to the camera. Otherwise it lies flat on the object's own floor.</summary>
    public bool FacesCamera { get; set; }
}

/// <summary>The outline of a sprite.</summary>
public enum SpriteForm
{
    /// <summary>A circle, or an ellipse that fits the size.</summary>
    Disc,

    /// <summary>A rectangle with round corners.</summary>
    Block,
}
