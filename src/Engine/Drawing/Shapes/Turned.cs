namespace Engine.Drawing.Shapes;

/// <summary>A form as a potter makes it: an outline that is turned about the Y axis.</summary>
public sealed record Turned : Shape
{
    // Corners sharper than some fifty degrees stay hard.
    const float SoftEdge = 0.6f;

    /// <summary>Distance from the axis and height of each point, from the bottom up.</summary>
    public Outline Outline { get; set; }

    internal override void Build(MeshBuilder builder) => Build(builder, Outline.Points);

    internal static void Build(MeshBuilder builder, ReadOnlySpan<Vector2> outline)
    {
        var widest = 0f;
        foreach (var point in outline)
            widest = MathF.Max(widest, point.X);
        var sides = builder.Sides(widest);
        for (var i = 1; i < outline.Length; i++)
        {
            var normal = Normal(outline, i);
            var bottom = Ring(builder, outline[i - 1], Blend(normal, Normal(outline, i - 1)), sides);
            var top = Ring(builder, outline[i], Blend(normal, Normal(outline, i + 1)), sides);
            builder.Strip(bottom, top, sides + 1);
        }
    }

    // Where the stretch that ends at a point faces; the longer it is, the more it counts.
    static Vector2 Normal(ReadOnlySpan<Vector2> outline, int end)
    {
        if (end < 1 || end >= outline.Length)
            return Vector2.Zero;
        var along = outline[end] - outline[end - 1];
        return new Vector2(along.Y, -along.X) * along.Length();
    }

    static Vector2 Blend(Vector2 own, Vector2 neighbour)
    {
        var together = Vector2.Dot(own, neighbour) > SoftEdge * own.Length() * neighbour.Length();
        return together ? own + neighbour : own;
    }

    static int Ring(MeshBuilder builder, Vector2 point, Vector2 normal, int sides)
    {
        var first = builder.Count;
        for (var side = 0; side <= sides; side++)
        {
            var (x, z) = MathF.SinCos(MathF.Tau * side / sides);
            builder.Add(new Vector3(x * point.X, point.Y, z * point.X), new Vector3(x * normal.X, normal.Y, z * normal.X));
        }
        return first;
    }
}
