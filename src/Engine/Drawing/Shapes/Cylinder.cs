namespace Engine.Drawing.Shapes;

/// <summary>A barrel, pole, wheel or cone that stands along Y.</summary>
public sealed record Cylinder : Shape
{
    /// <summary>Radius at the bottom.</summary>
    public float Radius { get; set; } = 0.5f;

    /// <summary>Radius at the top in parts of the bottom's: 1 is a cylinder, 0 a cone.</summary>
    public float Taper { get; set; } = 1;

    /// <summary>Length along Y.</summary>
    public float Height { get; set; } = 1;

    /// <summary>Width of the cut along both rims.</summary>
    public float Bevel { get; set; } = 0.02f;

    internal override void Build(MeshBuilder builder)
    {
        var (bottom, top, half) = (Radius, Radius * Taper, Height / 2);
        var bevel = MathF.Min(Bevel, MathF.Min(bottom, half) * 0.9f);
        if (bevel <= 0)
        {
            Turned.Build(builder, [new(0, -half), new(bottom, -half), new(top, half), new(0, half)]);
            return;
        }
        var topBevel = MathF.Min(bevel, top * 0.9f);
        Turned.Build(builder,
        [
            new(0, -half), new(bottom - bevel, -half), new(bottom, bevel - half),
            new(top, half - topBevel), new(top - topBevel, half), new(0, half),
        ]);
    }
}
