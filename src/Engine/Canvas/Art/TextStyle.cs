using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>How letters look. Ink and drop are parts of their size.</summary>
public sealed record TextStyle
{
    internal TextStyle(Theme theme, Typeface typeface) => (Theme, Typeface) = (theme, typeface);

    /// <summary>What the theme calls it.</summary>
    public string Name { get; internal init; } = "";

    /// <summary>Height of the letters in units, from the top of a high one to the bottom of a deep one.</summary>
    public float Size { get; internal init; } = 30;

    /// <summary>Distance of two base lines in units.</summary>
    public float LineHeight => Size * LineSpacing;

    /// <summary>The colours and pictures that texts name are those of the theme.</summary>
    internal Theme Theme { get; }
    internal Typeface Typeface { get; init; }
    internal float LineSpacing { get; init; } = 1.2f;
    internal bool IsUpper { get; init; }
    internal Colour Top { get; init; } = Colour.White;
    internal Colour Bottom { get; init; } = Colour.White;
    internal float Ink { get; init; }
    internal Colour InkColour { get; init; } = Theme.Ink;
    internal float Drop { get; init; }
}
