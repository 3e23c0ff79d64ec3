using Engine.Canvas.Art;
using Engine.Drawing;

namespace Engine.Canvas.Sequences;

/// <summary>A colour that changes into another one. Written as "#FFFFFF #FF0000".</summary>
public readonly record struct ColourFromTo(Colour From, Colour To)
{
    /// <summary>The colour after a part of the change.</summary>
    public Colour At(float part) => From.Towards(To, part);

    /// <summary>Reads it as it is written.</summary>
    public static ColourFromTo Parse(string text) => text.Split(' ') is [var from, var to]
        ? new ColourFromTo(Colour.Parse(from), Colour.Parse(to))
        : throw new FormatException($"'{text}' is not written as two colours, from and to");
}
