using SkiaSharp;

namespace Engine.Canvas.Pictures;

/// <summary>What is shown for a picture that does not exist: a crossed box that nobody overlooks.</summary>
sealed class MissingPicture(string name) : Artwork(name)
{
    public override void Draw(SKCanvas canvas, float width, float height)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF, 0x3F, 0xD8), StrokeWidth = MathF.Max(2, width * 0.06f) };
        canvas.DrawLine(0, 0, width, height, paint);
        canvas.DrawLine(width, 0, 0, height, paint);
        paint.Style = SKPaintStyle.Stroke;
        canvas.DrawRect(0, 0, width, height, paint);
    }
}
