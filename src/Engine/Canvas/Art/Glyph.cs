using SkiaSharp;

namespace Engine.Canvas.Art;

/// <summary>A letter of a font. Its width is a part of the text's size.</summary>
sealed class Glyph(Font? font, ushort id, float advance)
{
    /// <summary>What has no look and takes no room, such as marks for the direction of writing.</summary>
    public static readonly Glyph Nothing = new(null, 0, 0);

    /// <summary>Stands for letters that no font has.</summary>
    public static readonly Glyph Unknown = new(null, 0, 0.62f);

    public float Advance => advance;

    /// <summary>The letter's shape on the base line, or nothing. Y grows downwards.</summary>
    public SKPath? Outline(float size) => font != null ? font.Outline(id, size) : this == Unknown ? Frame(size) : null;

    static SKPath Frame(float size)
    {
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddRect(new SKRect(0.08f * size, -0.7f * size, 0.54f * size, 0));
        path.AddRect(new SKRect(0.15f * size, -0.63f * size, 0.47f * size, -0.07f * size));
        return path.Detach();
    }
}
