using Engine.Canvas.Pictures;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>One letter or picture of a text. Its width is in units at the text's full size.</summary>
readonly record struct Letter(Glyph Glyph, float Width)
{
    /// <summary>What stands here instead of a letter.</summary>
    public Artwork? Picture { get; init; }

    /// <summary>A colour of its own instead of the text's.</summary>
    public Colour? Colour { get; init; }

    public bool IsSpace { get; init; }

    public bool EndsLine { get; init; }

    public bool MayBeginLine { get; init; }
}
