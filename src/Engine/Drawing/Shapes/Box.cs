namespace Engine.Drawing.Shapes;

/// <summary>A box with bevelled edges.</summary>
public sealed record Box : Shape
{
    /// <summary>Width, height and depth.</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>Width of the cut that takes the sharpness off every edge.</summary>
    public float Bevel { get; set; } = 0.02f;

    /// <summary>Width and depth of the top in parts of the bottom's.</summary>
    public Vector2 Taper { get; set; } = Vector2.One;

    // Large faces are cut into cells, so that daylight can fade along them.
    const float Cell = 0.9f;
    const int MostCells = 12;

    // Six faces; strips and triangles between their edges make the bevels.
    internal override void Build(MeshBuilder builder)
    {
        var half = Size / 2;
        var bevel = MathF.Min(Bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.95f);
        Span<Face> faces = stackalloc Face[6];
        for (var i = 0; i < faces.Length; i++)
            faces[i] = AddFace(builder, i / 2, i % 2, half, bevel);
        if (bevel <= 0)
            return;

        for (var axis = 0; axis < 3; axis++)
            for (var edge = 0; edge < 4; edge++)
                AddEdge(builder, faces, axis, edge % 2, edge / 2);
        for (var corner = 0; corner < 8; corner++)
        {
            var (x, y, z) = (corner & 1, corner >> 1 & 1, corner >> 2);
            builder.Triangle(faces[x].At(y, z), faces[2 + y].At(z, x), faces[4 + z].At(x, y));
        }
    }

    static int Cells(float length) => Math.Clamp((int)MathF.Ceiling(length / Cell), 1, MostCells);

    Face AddFace(MeshBuilder builder, int axis, int side, Vector3 half, float bevel)
    {
        var (next, last) = ((axis + 1) % 3, (axis + 2) % 3);
        var face = new Face(builder.Count, Cells(Size[next]), Cells(Size[last]));
        var normal = Vector3.Zero;
        normal[axis] = side * 2 - 1;
        for (var row = 0; row <= face.Rows; row++)
            for (var column = 0; column <= face.Columns; column++)
            {
                var position = normal * half;
                position[next] = (half[next] - bevel) * (2f * column / face.Columns - 1);
                position[last] = (half[last] - bevel) * (2f * row / face.Rows - 1);
                builder.Add(Tapered(position), normal);
            }
        for (var row = 0; row < face.Rows; row++)
            builder.Strip(face.First + row * (face.Columns + 1), face.First + (row + 1) * (face.Columns + 1), face.Columns + 1);
        return face;
    }

    // The edge along an axis, between a face of the next axis and one of the last.
    static void AddEdge(MeshBuilder builder, ReadOnlySpan<Face> faces, int axis, int nextSide, int lastSide)
    {
        var one = faces[(axis + 1) % 3 * 2 + nextSide];
        var other = faces[(axis + 2) % 3 * 2 + lastSide];
        var (start, otherStart) = (one.At(lastSide, 0), other.At(0, nextSide));
        var step = one.Columns + 1;
        for (var i = 0; i < one.Rows; i++)
            builder.Quad(start + i * step, start + (i + 1) * step, otherStart + i + 1, otherStart + i);
    }

    Vector3 Tapered(Vector3 position)
    {
        var height = position.Y / Size.Y + 0.5f;
        return position * new Vector3(float.Lerp(1, Taper.X, height), 1, float.Lerp(1, Taper.Y, height));
    }

    // A grid of corners: columns run along the axis after the face's own, rows along the one after that.
    readonly record struct Face(int First, int Columns, int Rows)
    {
        /// <summary>The corner at the low (0) or high (1) end of both directions.</summary>
        public int At(int column, int row) => First + row * Rows * (Columns + 1) + column * Columns;
    }
}
