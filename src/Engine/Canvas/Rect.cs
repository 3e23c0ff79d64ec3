namespace Engine.Canvas;

/// <summary>A rectangle in canvas units. Y grows upwards.</summary>
public readonly record struct Rect(float Left, float Bottom, float Width, float Height)
{
    /// <summary>Its right edge.</summary>
    public float Right => Left + Width;

    /// <summary>Its upper edge.</summary>
    public float Top => Bottom + Height;

    /// <summary>Width and height.</summary>
    public Vector2 Size => new(Width, Height);

    /// <summary>The point in its middle.</summary>
    public Vector2 Centre => new(Left + Width / 2, Bottom + Height / 2);

    /// <summary>Whether a point lies in it.</summary>
    public bool Contains(Vector2 point) => point.X >= Left && point.X < Right && point.Y >= Bottom && point.Y < Top;

    /// <summary>What is left of it inside the edges.</summary>
    public Rect Inside(Edges edges) => new(Left + edges.Left, Bottom + edges.Bottom, Width - edges.Horizontal, Height - edges.Vertical);

    /// <summary>The rectangle with so much more room on every side.</summary>
    public Rect Grown(float room) => new(Left - room, Bottom - room, Width + room * 2, Height + room * 2);

    /// <summary>Whether it shares anything with another one.</summary>
    public bool Meets(Rect other) => Left < other.Right && other.Left < Right && Bottom < other.Top && other.Bottom < Top;

    /// <summary>The upright rectangle around it where a transform puts it.</summary>
    public Rect Under(Matrix3x2 transform)
    {
        var centre = Vector2.Transform(Centre, transform);
        var half = new Vector2(
            MathF.Abs(transform.M11) * Width + MathF.Abs(transform.M21) * Height,
            MathF.Abs(transform.M12) * Width + MathF.Abs(transform.M22) * Height) / 2;
        return new Rect(centre.X - half.X, centre.Y - half.Y, half.X * 2, half.Y * 2);
    }

    /// <summary>What it shares with another one; without width or height when they don't meet.</summary>
    public Rect And(Rect other)
    {
        var (left, bottom) = (MathF.Max(Left, other.Left), MathF.Max(Bottom, other.Bottom));
        return new Rect(left, bottom, MathF.Max(0, MathF.Min(Right, other.Right) - left), MathF.Max(0, MathF.Min(Top, other.Top) - bottom));
    }
}
