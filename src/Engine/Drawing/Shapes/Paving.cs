using System.Numerics;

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
        var random = new Random(Seed);
        var pitch = new Vector2(Slab.X, Slab.Z) + new Vector2(Joint);
        var (columns, rows) = ((int)(Area.X / pitch.X), (int)(Area.Y / pitch.Y));
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var (chance, lift, tilt, shade) = (random.NextSingle(), random.NextSingle(), random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
                if (chance < Missing)
                    continue;
                var shift = row % 2 * 0.5f - 0.25f;
                new Box
                {
                    Size = Slab,
                    Bevel = 0.02f,
                    At = new Vector3((column + 0.5f + shift - columns / 2f) * pitch.X, -0.02f * lift, (row + 0.5f - rows / 2f) * pitch.Y),
                    Turn = new Vector3(tilt, tilt * 4, tilt * 2),
                    Colour = Colour.Shade(1 + 0.16f * shade),
                    Gloss = Gloss,
                }.AddTo(builder);
            }
    }
}
