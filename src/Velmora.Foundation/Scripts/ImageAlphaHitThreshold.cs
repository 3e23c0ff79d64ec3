using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Pictures;
using SkiaSharp;

namespace Velmora.Scripts;

/// <summary>Nothing in this game uses it. Lets touches pass through the transparent parts of its picture.</summary>
public sealed class ImageAlphaHitThreshold : ElementBehaviour
{
    /// <summary>How solid the picture must be where it can be touched, from 0 to 1.</summary>
    public float Threshold { get; set; } = 0.5f;

    /// <inheritdoc/>
    protected override void OnAdded()
    {
        if (Element is not Picture picture)
            throw new InvalidOperationException($"{nameof(ImageAlphaHitThreshold)} works on pictures, not on {Element}");
        picture.TouchMask = point => picture.Art is { } art && AlphaAt(art, picture.Frame.Size, point) >= Threshold;
    }

    // Draws the one pixel that counts.
    static float AlphaAt(Artwork art, Vector2 size, Vector2 point)
    {
        using var pixel = new SKBitmap(1, 1);
        using var canvas = new SKCanvas(pixel);
        canvas.Translate(-point.X, point.Y - size.Y);
        art.Draw(canvas, size.X, size.Y);
        return pixel.GetPixel(0, 0).Alpha / 255f;
    }
}
