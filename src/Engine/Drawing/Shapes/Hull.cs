namespace Engine.Drawing.Shapes;

/// <summary>The body of a ship: its keel at height 0, its bow towards +Z.</summary>
public sealed record Hull : Shape
{
    const float Widest = 0.42f;
    const float Stern = 0.66f;

    /// <summary>Width, height amidships and length of the whole ship.</summary>
    public Vector3 Size { get; set; } = new(3, 2, 9);

    /// <summary>The part of its height that is built, from the keel at 0 to the rail at 1: ships are painted in bands.</summary>
    public Vector2 Band { get; set; } = new(0, 1);

    /// <summary>Thickness of a rail that one can look over; 0 closes the top with a deck.</summary>
    public float Wall { get; set; }

    internal override void Build(MeshBuilder builder)
    {
        var ribs = Math.Max(6, builder.FixedSides > 0 ? builder.FixedSides : (int)(14 * builder.Detail));
        var rows = Math.Max(1, (int)MathF.Ceiling((Band.Y - Band.X) * 6 * builder.Detail));
        AddSides(builder, ribs, rows, inwards: 0);
        if (Wall > 0)
            AddSides(builder, ribs, 1, Wall);
        AddLevel(builder, ribs, Band.X, -Vector3.UnitY);
        AddLevel(builder, ribs, Band.Y, Vector3.UnitY);
    }

    void AddSides(MeshBuilder builder, int ribs, int rows, float inwards)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (int row = 0, previous = 0; row <= rows; row++)
            {
                var first = AddRow(builder, ribs, float.Lerp(Band.X, Band.Y, (float)row / rows), side, inwards, null);
                if (row > 0)
                    builder.Strip(previous, first, ribs + 1);
                previous = first;
            }

        var astern = inwards > 0 ? Vector3.UnitZ : -Vector3.UnitZ;
        var corners = builder.Count;
        for (var row = 0; row <= rows; row++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                builder.Add(Point(0, float.Lerp(Band.X, Band.Y, (float)row / rows), side, inwards), astern);
        for (var row = 0; row < rows; row++)
            builder.Quad(corners + row * 2, corners + row * 2 + 1, corners + row * 2 + 3, corners + row * 2 + 2);
    }

    // A deck or the underside of a band, or only the edge of a rail.
    void AddLevel(MeshBuilder builder, int ribs, float height, Vector3 normal)
    {
        var (left, right) = (AddRow(builder, ribs, height, -1, 0, normal), AddRow(builder, ribs, height, 1, 0, normal));
        if (Wall == 0)
        {
            builder.Strip(left, right, ribs + 1);
            return;
        }
        var (leftInside, rightInside) = (AddRow(builder, ribs, height, -1, Wall, normal), AddRow(builder, ribs, height, 1, Wall, normal));
        builder.Strip(left, leftInside, ribs + 1);
        builder.Strip(right, rightInside, ribs + 1);
        builder.Quad(left, right, rightInside, leftInside);
    }

    int AddRow(MeshBuilder builder, int ribs, float height, int side, float inwards, Vector3? normal)
    {
        var first = builder.Count;
        for (var rib = 0; rib <= ribs; rib++)
        {
            // More ribs stand where the bow closes.
            var along = 1 - MathF.Pow(1 - (float)rib / ribs, 1.35f);
            builder.Add(Point(along, height, side, inwards), normal ?? Normal(along, height, side) * (inwards > 0 ? -1 : 1));
        }
        return first;
    }

    // Round amidships, sharp at the bow, and both ends higher than the middle.
    Vector3 Point(float along, float height, int side, float inwards)
    {
        var ahead = Math.Max(0, (along - Widest) / (1 - Widest));
        var behind = Math.Max(0, 1 - along / Widest);
        var width = ahead > 0 ? MathF.Pow(1 - MathF.Pow(ahead, 2.2f), 0.9f) : float.Lerp(1, Stern, behind * behind);
        var fullness = float.Lerp(0.3f, 0.95f, ahead * ahead);
        var keel = (1 - height) * (1 - height);
        return new Vector3(
            side * MathF.Max(0, Size.X / 2 * width * MathF.Pow(height, fullness) - inwards),
            Size.Y * height * (1 + 0.24f * ahead * ahead + 0.1f * behind * behind),
            Size.Z * (along - 0.5f - 0.14f * keel * ahead * ahead * ahead + 0.07f * keel * behind * behind) - MathF.Sign(along - 0.5f) * inwards);
    }

    Vector3 Normal(float along, float height, int side)
    {
        const float Near = 0.01f;
        var (from, low) = (Math.Clamp(along, Near, 1 - 2 * Near), Math.Clamp(height, 2 * Near, 1 - Near));
        var ahead = Point(from + Near, low, side, 0) - Point(from - Near, low, side, 0);
        var up = Point(from, low + Near, side, 0) - Point(from, low - Near, side, 0);
        return Vector3.Normalize(Vector3.Cross(up, ahead)) * side;
    }
}
