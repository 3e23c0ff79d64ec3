using System.Text;
using SkiaSharp;

namespace Engine.Canvas.Art;

/// <summary>A font file, opened when the first letter is looked for in it.</summary>
sealed class Font(string path, float relativeSize, float slant)
{
    // Widths are read at this size, so that rounding doesn't show.
    const float MeasuredSize = 1000;

    SKFont? font;

    /// <summary>A letter of the font, or nothing when it has none.</summary>
    public Glyph? Find(Rune letter)
    {
        font ??= Open();
        var id = font.GetGlyph(letter.Value);
        if (id == 0)
            return null;
        font.Size = MeasuredSize;
        return new Glyph(this, id, font.GetGlyphWidths([id])[0] / MeasuredSize * relativeSize);
    }

    public SKPath? Outline(ushort glyph, float size)
    {
        font!.Size = size * relativeSize;
        return font.GetGlyphPath(glyph);
    }

    SKFont Open() => new(SKTypeface.FromFile(path) ?? SKTypeface.Empty)
    {
        Hinting = SKFontHinting.None,
        LinearMetrics = true,
        Subpixel = true,
        SkewX = -slant,
    };
}
