using System.Globalization;
using System.Text;

namespace Engine.Canvas.Art;

/// <summary>Fonts that go together, one for each kind of writing. A letter comes from the first one that has it.</summary>
sealed class Typeface(IReadOnlyList<Font> fonts, float slant)
{
    // Capital and small letters, digits and signs of one language.
    const int UsualLetters = 128;

    readonly Dictionary<int, Glyph> glyphs = new(UsualLetters);
    Font[]? systemFonts;

    public Glyph Find(Rune letter)
    {
        if (!glyphs.TryGetValue(letter.Value, out var glyph))
            glyphs[letter.Value] = glyph = Look(letter);
        return glyph;
    }

    Glyph Look(Rune letter)
    {
        foreach (var font in fonts)
            if (font.Find(letter) is { } glyph)
                return glyph;
        switch (Rune.GetUnicodeCategory(letter))
        {
            case UnicodeCategory.SpaceSeparator when letter.Value != ' ':
                return Find(new Rune(' '));
            case UnicodeCategory.Format or UnicodeCategory.Control or UnicodeCategory.NonSpacingMark:
                return Glyph.Nothing;
        }
        systemFonts ??= [.. SystemFonts.Files.Select(file => new Font(file, 1, slant))];
        foreach (var font in systemFonts)
            if (font.Find(letter) is { } glyph)
                return glyph;
        return Glyph.Unknown;
    }
}
