using Engine.Canvas.Pictures;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// One letter or picture of a text. Its width is in units at the text's full size.
readonly record struct Letter(Glyph Glyph, float Width)
{
    /// What stands here instead of a letter.
    public Artwork? Picture { get; init; }

    /// A colour of its own instead of the text's.
    public Colour? Colour { get; init; }

    public bool IsSpace { get; init; }

    public bool EndsLine { get; init; }

    public bool MayBeginLine { get; init; }
}
