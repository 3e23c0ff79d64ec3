using SkiaSharp;

namespace Engine.Canvas.Pictures;

/// <summary>A picture that can be drawn at any size.</summary>
public abstract class Artwork(string name)
{
    /// <summary>What the interface calls it.</summary>
    public string Name => name;

    /// <summary>Width divided by height where the picture has proportions of its own; 0 where it fills any place.</summary>
    public virtual float Proportion => 1;

    /// <summary>Whether it has no edges, so that it may be drawn small and stretched.</summary>
    public virtual bool IsSmooth => false;

    /// <summary>How far the picture may reach over the sides of a place so large.</summary>
    public virtual float Overhang(float width) => 0;

    /// <summary>Draws the picture into the rectangle from (0, 0) to its width and height. Y grows downwards.</summary>
    public abstract void Draw(SKCanvas canvas, float width, float height);

    /// <summary>Draws the picture into a square of its own.</summary>
    public SKBitmap DrawSquare(int side)
    {
        using var surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        Draw(surface.Canvas, side, side);
        var square = new SKBitmap(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        surface.ReadPixels(square.Info, square.GetPixels(), square.RowBytes, 0, 0);
        return square;
    }
}
