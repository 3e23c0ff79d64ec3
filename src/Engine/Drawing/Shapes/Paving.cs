namespace Engine.Drawing.Shapes;

/// <summary>An old pavement: rows of slabs that lie a little uneven, with gaps where some are gone.</summary>
public sealed record Paving : Shape
{
    /// <summary>Width and depth of the whole pavement.</summary>
    public Vector2 Area { get; set; } = new(4, 4);

    /// <summary>Width, height and depth of a slab.</summary>
    public Vector3 Slab { get; set; } = new(0.7f, 0.07f, 0.45f);

    /// <summary>Which part of the slabs is gone, from 0 to 1.</summary>
    public float Missing { get; set; }

    /// <summary>Picks another pattern of gaps and heights.</summary>
    public int Seed { get; set; }

    internal override void Build(MeshBuilder builder)
    {
        const float Joint = 0.03f;
        const float UnevenDegrees = 0.5f;
        var random = new Random(Seed);
        var pitch = new Vector2(Slab.X, Slab.Z) + new Vector2(Joint);
        var (columns, rows) = ((int)(Area.X / pitch.X), (int)(Area.Y / pitch.Y));
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var (chance, depth, tilt, shade) = (random.NextSingle(), random.NextSingle(), random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
                if (chance < Missing)
                    continue;
                var shift = row % 2 * 0.5f - 0.25f;
                var place = new Vector3((column + 0.5f + shift - columns / 2f) * pitch.X, -0.02f * depth, (row + 0.5f - rows / 2f) * pitch.Y);
                var turn = tilt * UnevenDegrees * Degree;
                var mark = builder.Mark;
                builder.Surface = (Colour.Shade(1 + 0.16f * shade), Gloss, Glow);
                AddSlab(builder);
                builder.Move(mark, Matrix4x4.CreateFromYawPitchRoll(turn * 4, turn * 2, turn * 2) * Matrix4x4.CreateTranslation(place));
            }
    }

    // A top, a bevel and sides. Nobody sees the rest, and there are hundreds of slabs.
    void AddSlab(MeshBuilder builder)
    {
        const float Bevel = 0.02f;
        var half = Slab / 2;
        var first = builder.Count;
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
        {
            var outwards = new Vector3(x, 0, z);
            builder.Add(new Vector3(x * (half.X - Bevel), half.Y, z * (half.Z - Bevel)), Vector3.UnitY);
            builder.Add(new Vector3(x * half.X, half.Y - Bevel, z * half.Z), outwards);
            builder.Add(new Vector3(x * half.X, -half.Y, z * half.Z), outwards);
        }
        builder.Quad(first, first + 3, first + 6, first + 9);
        for (var corner = 0; corner < 4; corner++)
        {
            var (own, next) = (first + corner * 3, first + (corner + 1) % 4 * 3);
            builder.Quad(own, own + 1, next + 1, next);
            builder.Quad(own + 1, own + 2, next + 2, next + 1);
        }
    }
}
