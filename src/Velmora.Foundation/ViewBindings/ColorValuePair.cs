using System.Globalization;
using Engine.Drawing;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. The colour that belongs to a value. Written as "0.5 #FFD83A".</summary>
public readonly record struct ColorValuePair(float RangeValue, Colour Colour)
{
    /// <summary>Reads it as it is written.</summary>
    public static ColorValuePair Parse(string text) =>
        text.Split(' ') is [var value, var colour] && float.TryParse(value, CultureInfo.InvariantCulture, out var number)
            ? new ColorValuePair(number, Colour.Parse(colour))
            : throw new FormatException($"'{text}' is not written as a number and a colour");
}
