namespace Engine.Hosting;

/// <summary>The centred portrait column of 1080 x 1920 units in which the interface stands, whatever the size of the window.</summary>
public readonly record struct PortraitColumn(Vector2 ScreenSize)
{
    /// <summary>Size of the column in its own units.</summary>
    public static Vector2 Size => new(1080, 1920);

    /// <summary>Pixels a unit.</summary>
    public float Scale => MathF.Min(ScreenSize.X / Size.X, ScreenSize.Y / Size.Y);

    /// <summary>A point given in units from the column's upper left corner, in pixels from the screen's lower left one.</summary>
    public Vector2 ToScreen(Vector2 units)
    {
        var fromCentre = (units - Size / 2) * Scale;
        return ScreenSize / 2 + new Vector2(fromCentre.X, -fromCentre.Y);
    }
}
