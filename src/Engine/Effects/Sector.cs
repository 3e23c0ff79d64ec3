using Engine.Drawing;

namespace Engine.Effects;

/// <summary>A part of a disc that lies flat round its object: what somebody sees, what a lamp lights. It looks along the object's own forward.</summary>
/// <remarks>Something may stand in its way: then it ends there, in that direction.</remarks>
public sealed class Sector : Effect
{
    /// <summary>The number of slices that it is made of.</summary>
    public const int Slices = 20;

    // In metres, so that the feet of whoever stands in the middle stay free.
    const float Hole = 0.45f;

    const float WaveWidth = 0.35f;
    const float WaveStrength = 0.8f;

    // The colour loses so much of its strength on the way out.
    const float Fading = 0.6f;

    readonly float[] reaches = new float[Slices + 1];

    /// <summary>From the middle to the rim, in metres.</summary>
    public float Radius { get; set; } = 5;

    /// <summary>From one edge to the other, in degrees.</summary>
    public float Angle { get; set; } = 90;

    /// <summary>How far it is filled from the middle, in parts of the radius.</summary>
    public float Filled { get; set; } = 1;

    /// <summary>Colour of the filled part.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Colour of the part that is not filled.</summary>
    public Colour EmptyColour { get; set; } = Colour.White;

    /// <summary>Colour of the outline.</summary>
    public Colour RimColour { get; set; } = Colour.White;

    /// <summary>Width of the outline in metres.</summary>
    public float RimWidth { get; set; } = 0.14f;

    /// <summary>Where waves are on their way out, in parts of the radius; 0 has none. There are always two, half the radius apart.</summary>
    public float Wave { get; set; }

    /// <summary>How far it reaches at each of the borders between its slices, from the left edge to the right one, in metres.</summary>
    public Span<float> Reaches => reaches;

    /// <summary>The direction of a border between slices, in the world.</summary>
    public Vector3 DirectionOf(int border)
    {
        var (x, z) = MathF.SinCos(float.DegreesToRadians(Angle * ((float)border / Slices - 0.5f)));
        return Vector3.TransformNormal(new Vector3(x, 0, z), Transform.Matrix);
    }

    internal override void AddTo(QuadBatch batch)
    {
        var middle = Transform.Position;
        var limit = MathF.Max(Radius * Filled, Hole);
        var (left, leftReach) = (DirectionOf(0), reaches[0]);
        for (var border = 1; border <= Slices; border++)
        {
            var (right, rightReach) = (DirectionOf(border), reaches[border]);
            AddSlice(batch, middle, left, leftReach, right, rightReach, limit);
            (left, leftReach) = (right, rightReach);
        }
        var rim = QuadBatch.Shown(new Vector4(RimColour.Rgb, RimColour.A / 255f), 0);
        AddEdge(batch, middle, DirectionOf(0), reaches[0], rim);
        AddEdge(batch, middle, DirectionOf(Slices), reaches[Slices], rim);
    }

    void AddSlice(QuadBatch batch, Vector3 middle, Vector3 left, float leftReach, Vector3 right, float rightReach, float limit)
    {
        AddBand(batch, middle, left, right, (Hole, Hole), (MathF.Min(limit, leftReach), MathF.Min(limit, rightReach)), Colour);
        AddBand(batch, middle, left, right, (MathF.Min(limit, leftReach), MathF.Min(limit, rightReach)), (leftReach, rightReach), EmptyColour);

        AddArc(batch, middle, left, right, (leftReach, rightReach), RimWidth, RimColour);
        if (Wave <= 0)
            return;
        AddWave(batch, middle, left, right, MathF.Min(leftReach, rightReach), Wave % 1);
        AddWave(batch, middle, left, right, MathF.Min(leftReach, rightReach), (Wave + 0.5f) % 1);
    }

    // Waves die out on their way.
    void AddWave(QuadBatch batch, Vector3 middle, Vector3 left, Vector3 right, float reach, float part)
    {
        var distance = Radius * part;
        if (distance > Hole + WaveWidth && distance < reach)
            AddArc(batch, middle, left, right, (distance, distance), WaveWidth, RimColour with { A = (byte)(RimColour.A * WaveStrength * (1 - part)) });
    }

    // The distances are those of its outer edge.
    static void AddArc(QuadBatch batch, Vector3 middle, Vector3 left, Vector3 right, (float Left, float Right) distance, float width, Colour colour)
    {
        var shown = QuadBatch.Shown(new Vector4(colour.Rgb, colour.A / 255f), 0);
        batch.AddFlat(
            (middle + left * (distance.Left - width), shown), (middle + right * (distance.Right - width), shown),
            (middle + right * distance.Right, shown), (middle + left * distance.Left, shown));
    }

    void AddBand(QuadBatch batch, Vector3 middle, Vector3 left, Vector3 right, (float Left, float Right) from, (float Left, float Right) to, Colour colour)
    {
        if (to.Left <= from.Left && to.Right <= from.Right)
            return;
        batch.AddFlat(
            (middle + left * from.Left, At(colour, from.Left)), (middle + right * from.Right, At(colour, from.Right)),
            (middle + right * to.Right, At(colour, to.Right)), (middle + left * to.Left, At(colour, to.Left)));
    }

    void AddEdge(QuadBatch batch, Vector3 middle, Vector3 direction, float reach, Colour colour)
    {
        var side = Vector3.Cross(direction, Vector3.UnitY) * (RimWidth / 2);
        batch.AddFlat(
            (middle + direction * Hole - side, colour), (middle + direction * reach - side, colour),
            (middle + direction * reach + side, colour), (middle + direction * Hole + side, colour));
    }

    Colour At(Colour colour, float distance) => QuadBatch.Shown(new Vector4(colour.Rgb, colour.A / 255f * (1 - Fading * distance / Radius)), 0);
}
