using Engine.Drawing;

namespace Engine.Effects;

/// <summary>A line of light or colour with a width, which always turns its flat side to the camera.</summary>
public abstract class Ray : Effect
{
    /// <summary>Width at the start in metres.</summary>
    public float Width { get; set; } = 0.1f;

    /// <summary>Width at the end in metres.</summary>
    public float EndWidth { get; set; } = 0.1f;

    /// <summary>Colour at the start.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Colour at the end.</summary>
    public Colour EndColour { get; set; } = Colour.White;

    /// <summary>How much of the colour is light: 1 adds to what is behind, 0 covers it.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>Width of a white-hot core, in parts of the width; 0 has none.</summary>
    public float Core { get; set; }

    /// <summary>Draws a line through points. Each comes with the part of the way from start to end on which it stands.</summary>
    private protected void AddTo(QuadBatch batch, ReadOnlySpan<(Vector3 Place, float Part)> points)
    {
        if (points.Length < 2)
            return;
        Add(batch, points, 1, new Vector4(Colour.Rgb, Colour.A / 255f), new Vector4(EndColour.Rgb, EndColour.A / 255f));
        if (Core > 0)
            Add(batch, points, Core, Hot(Colour), Hot(EndColour));
    }

    static Vector4 Hot(Colour colour) => new(Vector3.Lerp(colour.Rgb, Vector3.One, 0.75f), colour.A / 255f);

    void Add(QuadBatch batch, ReadOnlySpan<(Vector3 Place, float Part)> points, float share, Vector4 start, Vector4 end)
    {
        var (last, lastSide, lastColour) = (Vector3.Zero, Vector3.Zero, default(Colour));
        for (var i = 0; i < points.Length; i++)
        {
            var (place, part) = points[i];
            var direction = points[Math.Min(i + 1, points.Length - 1)].Place - points[Math.Max(i - 1, 0)].Place;
            var side = batch.SideOf(place, direction, float.Lerp(Width, EndWidth, part) * share);
            var colour = QuadBatch.Shown(Vector4.Lerp(start, end, part), Glow);
            if (i > 0)
                batch.AddRay(last, lastSide, lastColour, place, side, colour);
            (last, lastSide, lastColour) = (place, side, colour);
        }
    }
}
