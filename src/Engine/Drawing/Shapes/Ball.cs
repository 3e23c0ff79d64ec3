namespace Engine.Drawing.Shapes;

/// <summary>Anything from a ball to a pillow to a well-worn box.</summary>
public sealed record Ball : Shape
{
    /// <summary>Width, height and depth.</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>1 is a ball, 0.6 a pillow, 0.25 a box with round corners.</summary>
    public float Roundness { get; set; } = 1;

    /// <summary>Degrees above the middle at which it begins, closed by a flat lid: -90 is the whole ball, 0 the upper half.</summary>
    public float From { get; set; } = -90;

    /// <summary>Degrees that are left open in front, along +Z: a hood.</summary>
    public float Opening { get; set; }

    internal override void Build(MeshBuilder builder)
    {
        var radius = Size / 2;
        var around = builder.Sides(MathF.Max(radius.X, radius.Z));
        var rings = Math.Max(4, around / 2);
        var lowest = From / 180 + 0.5f;
        var previous = 0;
        for (var ring = 0; ring <= rings; ring++)
        {
            var first = builder.Count;
            var (rise, reach) = MathF.SinCos(MathF.PI * (float.Lerp(lowest, 1, (float)ring / rings) - 0.5f));
            reach = MathF.Max(reach, 0);
            for (var side = 0; side <= around; side++)
            {
                var (x, z) = MathF.SinCos(Degree * (Opening / 2 + (360 - Opening) * side / around));
                builder.Add(Bent(rise, reach, x, z, Roundness) * radius, Bent(rise, reach, x, z, 2 - Roundness) / radius);
            }
            if (ring > 0)
                builder.Strip(previous, first, around + 1);
            else if (From > -90)
                AddLid(builder, Bent(rise, 0, 0, 0, Roundness) * radius, around);
            previous = first;
        }
    }

    // Closes the ring that was added last.
    static void AddLid(MeshBuilder builder, Vector3 middle, int around)
    {
        var ring = builder.Count - around - 1;
        var first = builder.Add(middle, -Vector3.UnitY);
        for (var side = 0; side <= around; side++)
            builder.Add(builder[ring + side], -Vector3.UnitY);
        for (var side = 0; side < around; side++)
            builder.Triangle(first, first + side + 1, first + side + 2);
    }

    static Vector3 Bent(float rise, float reach, float x, float z, float roundness)
    {
        var width = Power(reach, roundness);
        return new Vector3(width * Power(x, roundness), Power(rise, roundness), width * Power(z, roundness));
    }

    static float Power(float value, float exponent) => MathF.CopySign(MathF.Pow(MathF.Abs(value), exponent), value);
}
