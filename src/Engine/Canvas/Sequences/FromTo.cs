using System.Globalization;

namespace Engine.Canvas.Sequences;

/// <summary>A number that changes into another one. Written as "0 1".</summary>
public readonly record struct FromTo(float From, float To)
{
    /// <summary>The number after a part of the change.</summary>
    public float At(float part) => From + (To - From) * part;

    /// <summary>Reads it as it is written.</summary>
    public static FromTo Parse(string text)
    {
        var blank = text.IndexOf(' ');
        return blank > 0
            && float.TryParse(text.AsSpan(0, blank), CultureInfo.InvariantCulture, out var from)
            && float.TryParse(text.AsSpan(blank), CultureInfo.InvariantCulture, out var to)
            ? new FromTo(from, to)
            : throw new FormatException($"'{text}' is not written as two numbers, from and to");
    }
}
