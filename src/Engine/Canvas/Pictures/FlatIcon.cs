using Engine.Canvas.Art;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures;

/// <summary>A sign without ink, for small places on coloured ground.</summary>
sealed class FlatIcon(string name, string outline, Colour top, Colour bottom) : Artwork(name)
{
    // A little fatter than drawn, so that it can be read at fifteen pixels.
    const float Fat = 0.022f;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        var bounds = path.TightBounds;
        var length = MathF.Max(bounds.Width, bounds.Height) * (1 + Fat);
        canvas.Save();
        canvas.Translate(width / 2, height / 2);
        canvas.Scale(MathF.Min(width, height) / length);
        canvas.Translate(-bounds.MidX, -bounds.MidY);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = length * Fat };
        paint.Shader = CanvasColours.Gradient(bounds.Top, bounds.Bottom, top, bottom);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }
}
