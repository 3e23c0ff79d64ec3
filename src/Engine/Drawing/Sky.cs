using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>The sky, the light it sends into the shade, and the haze that hides the distance. The newest one counts.</summary>
public sealed class Sky : Component
{
    /// <summary>Colour straight above.</summary>
    public Colour Zenith { get; set; } = Colour.Parse("#2F7FAE");

    /// <summary>Colour half-way up.</summary>
    public Colour Middle { get; set; } = Colour.Parse("#7FBFCF");

    /// <summary>Colour of the horizon and of the haze.</summary>
    public Colour Horizon { get; set; } = Colour.Parse("#9FC7D2");

    /// <summary>Colour of the horizon straight ahead, along +Z.</summary>
    public Colour HorizonAhead { get; set; } = Colour.Parse("#F6D2A2");

    /// <summary>Light that falls from above into the shade.</summary>
    public Colour ShadeFromAbove { get; set; } = Colour.Parse("#8095C2");

    /// <summary>Light that the ground throws back.</summary>
    public Colour ShadeFromBelow { get; set; } = Colour.Parse("#8C7270");

    /// <summary>Metres from the camera at which the haze begins.</summary>
    public float HazeStart { get; set; } = 24;

    /// <summary>How fast the haze thickens behind its start.</summary>
    public float HazeDensity { get; set; } = 0.0105f;
}
