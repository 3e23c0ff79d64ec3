namespace Engine.Drawing;

/// <summary>A corner of a mesh. Gloss is how sharply it mirrors the sun, glow how much it shines by itself, openness how much daylight reaches it; all from 0 to 1.</summary>
public record struct Vertex(Vector3 Position, Vector3 Normal, Colour Colour, float Gloss, float Glow, float Openness)
{
    /// <summary>The lowest and the highest coordinates of any corner; zeros without corners.</summary>
    internal static (Vector3 Low, Vector3 High) Bounds(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty)
            return default;
        var (low, high) = (vertices[0].Position, vertices[0].Position);
        foreach (ref readonly var vertex in vertices)
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        return (low, high);
    }
}
