namespace Engine.Drawing.Shapes;

/// <summary>A ring of feathered leaves that droop outwards: the crown of a palm, a fern, a shrub.</summary>
public sealed record Crown : Shape
{
    /// <summary>Length of a leaf.</summary>
    public float Length { get; set; } = 1;

    /// <summary>Width of a leaf where it is widest.</summary>
    public float Width { get; set; } = 0.4f;

    /// <summary>Number of leaves.</summary>
    public int Leaves { get; set; } = 8;

    /// <summary>How far the leaves hang down: 0.8 for an old palm, below 0 for young shoots that stand up.</summary>
    public float Droop { get; set; } = 0.6f;

    internal override void Build(MeshBuilder builder)
    {
        var random = new Random(Leaves * 7 + (int)(Length * 100));
        var (colour, gloss, glow) = builder.Surface;
        for (var i = 0; i < Leaves; i++)
        {
            var around = MathF.Tau * i / Leaves + (random.NextSingle() - 0.5f) * 0.25f;
            var leaf = new Leaf(around, Length * (0.85f + 0.3f * random.NextSingle()), Width, Droop * (0.8f + 0.5f * random.NextSingle()));
            builder.Surface = (colour.Shade(0.9f + 0.2f * random.NextSingle()), gloss, glow);
            AddLeaf(builder, leaf);
        }
        builder.Surface = (colour, gloss, glow);
    }

    // Pairs of leaflets stand along a rib. Each is seen from both sides.
    static void AddLeaf(MeshBuilder builder, Leaf leaf)
    {
        const float Stalk = 0.08f;
        var pairs = (int)MathF.Ceiling(7 * builder.Detail);
        for (var pair = 0; pair < pairs; pair++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var from = float.Lerp(Stalk, 1, (float)pair / pairs);
                var to = MathF.Min(1, float.Lerp(Stalk, 1, (pair + 1.15f) / pairs));
                var (start, end, tip) = (leaf.Rib(from), leaf.Rib(to), leaf.Tip(from, to, side));
                var upwards = Vector3.Normalize(Vector3.Cross(end - start, tip - start));
                if (upwards.Y < 0)
                    upwards = -upwards;
                AddLeaflet(builder, start, end, tip, upwards, from);
                AddLeaflet(builder, start, end, tip, -upwards, from);
            }
    }

    static void AddLeaflet(MeshBuilder builder, Vector3 start, Vector3 end, Vector3 tip, Vector3 normal, float along)
    {
        var mark = builder.Mark;
        var first = builder.Add(start, normal);
        builder.Triangle(first, builder.Add(end, normal), builder.Add(tip, normal));
        var isUnderside = normal.Y < 0;
        foreach (ref var vertex in builder.Since(mark))
        {
            // Thin leaves let the light through, so both sides look towards the sky, and rays would find only the leaf itself.
            vertex.Normal = Vector3.Normalize(normal + Vector3.UnitY * (isUnderside ? 0.9f : 0.4f));
            vertex.Openness = 0.6f + 0.35f * along;
            if (isUnderside)
                vertex.Colour = vertex.Colour.Shade(0.8f);
        }
        if (!isUnderside)
            builder.Since(mark)[2].Colour = builder.Since(mark)[2].Colour.Shade(1.15f);
    }

    readonly struct Leaf(float around, float length, float width, float droop)
    {
        readonly Vector3 outwards = new(MathF.Sin(around), 0, MathF.Cos(around));

        public Vector3 Rib(float along)
        {
            var reach = length * along * (1 - 0.18f * MathF.Max(0, droop) * along);
            var rise = length * (0.35f * along - (0.35f + droop) * along * along * 0.75f);
            return outwards * reach + Vector3.UnitY * rise;
        }

        public Vector3 Tip(float from, float to, int side)
        {
            var reach = width * MathF.Sin(MathF.Min(1, from * 1.1f + 0.15f) * MathF.PI) * 0.55f + 0.03f;
            var across = new Vector3(outwards.Z, 0, -outwards.X);
            return Rib(MathF.Min(1.08f, to + 0.1f)) + across * (side * reach) - Vector3.UnitY * (reach * 0.35f);
        }
    }
}
