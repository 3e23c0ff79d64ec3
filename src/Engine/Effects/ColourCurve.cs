using Engine.Drawing;

namespace Engine.Effects;

/// <summary>A colour that changes over a life: its colours are spread evenly from birth to end. Written as "#FFE99E #FF9924 #45383F".</summary>
public readonly record struct ColourCurve
{
    readonly Vector4[]? colours;

    /// <summary>A curve through these colours.</summary>
    public ColourCurve(params Colour[] colours) => this.colours = [.. colours.Select(colour => new Vector4(colour.Rgb, colour.A / 255f))];

    /// <summary>Red, green, blue and alpha at a part of the life, from 0 to 1; white if there are no colours.</summary>
    public Vector4 At(float part)
    {
        if (colours is not { Length: > 1 })
            return colours?[0] ?? Vector4.One;
        var place = Math.Clamp(part, 0, 1) * (colours.Length - 1);
        var first = Math.Min((int)place, colours.Length - 2);
        return Vector4.Lerp(colours[first], colours[first + 1], place - first);
    }

    /// <summary>Reads the colours as they are written.</summary>
    public static ColourCurve Parse(string text) => new([.. text.Split(' ').Select(Colour.Parse)]);
}
