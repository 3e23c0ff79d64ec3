namespace Engine.Drawing.Shapes;

/// <summary>A rod with round ends that stands along Y: an arm, a leg, a roll.</summary>
public sealed record Capsule : Shape
{
    const int StepsOfAnEnd = 4;

    /// <summary>Radius at the bottom.</summary>
    public float Radius { get; set; } = 0.25f;

    /// <summary>Radius at the top in parts of the bottom's.</summary>
    public float Taper { get; set; } = 1;

    /// <summary>Length along Y, round ends included.</summary>
    public float Height { get; set; } = 1;

    internal override void Build(MeshBuilder builder)
    {
        var top = Radius * Taper;
        Span<Vector2> outline = stackalloc Vector2[2 * (StepsOfAnEnd + 1)];
        for (var i = 0; i <= StepsOfAnEnd; i++)
        {
            var (rise, reach) = MathF.SinCos(MathF.PI / 2 * i / StepsOfAnEnd);
            outline[i] = new Vector2(rise * Radius, Radius * (1 - reach) - Height / 2);
            outline[^(i + 1)] = new Vector2(rise * top, Height / 2 - top * (1 - reach));
        }
        Turned.Build(builder, outline);
    }
}
