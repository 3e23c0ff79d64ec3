using Engine.Canvas.Art;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures;

/// <summary>A sign made of a bare outline: thick ink around it, two colours from top to bottom, a light upper and a dark lower edge.</summary>
sealed class Icon(string name, string outline, Colour top, Colour bottom) : Artwork(name)
{
    const float Share = 0.86f; // of the place; the rest is for ink
    const float InkShare = 0.055f;
    const float LeastInk = 1.2f;

    public override float Overhang(float width) => width * 0.06f;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        path.FillType = SKPathFillType.Winding;
        var bounds = path.TightBounds;
        var side = MathF.Min(width, height);
        var scale = side * Share / MathF.Max(bounds.Width, bounds.Height);
        var ink = MathF.Max(side * InkShare, LeastInk) / scale;
        var contours = Contours(path);

        canvas.Save();
        canvas.Translate(width / 2, height / 2);
        canvas.Scale(scale);
        canvas.Translate(-bounds.MidX, -bounds.MidY);
        DrawInk(canvas, path, contours, ink);
        DrawFace(canvas, path, bounds);
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        DrawParts(canvas, contours, bounds);
        DrawEdges(canvas, path, ink);
        canvas.Restore();
        foreach (var contour in contours)
            contour.Dispose();
    }

    static List<SKPath> Contours(SKPath path)
    {
        var contours = new List<SKPath>();
        using var measure = new SKPathMeasure(path, forceClosed: true);
        do
            contours.Add(measure.GetSegment(0, measure.Length, startWithMoveTo: true));
        while (measure.NextContour());
        return contours;
    }

    // Every contour is filled on its own, so that holes become lines of ink. A second, lower pass gives the sign weight.
    static void DrawInk(SKCanvas canvas, SKPath path, List<SKPath> contours, float ink)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Theme.Ink.ToSkia(), StrokeWidth = ink * 2, StrokeJoin = SKStrokeJoin.Round };
        foreach (var drop in (ReadOnlySpan<float>)[ink * 0.8f, 0])
        {
            canvas.Save();
            canvas.Translate(0, drop);
            paint.Style = SKPaintStyle.StrokeAndFill;
            canvas.DrawPath(path, paint);
            paint.Style = SKPaintStyle.Fill;
            foreach (var contour in contours)
                canvas.DrawPath(contour, paint);
            canvas.Restore();
        }
    }

    void DrawFace(SKCanvas canvas, SKPath path, SKRect bounds)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = CanvasColours.Gradient(bounds.Top, bounds.Bottom, top, bottom);
        canvas.DrawPath(path, paint);
    }

    // Parts towards the light are a little lighter, and neighbours differ, so that they don't melt together.
    static void DrawParts(SKCanvas canvas, List<SKPath> contours, SKRect bounds)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var area = bounds.Width * bounds.Height;
        for (var i = 0; i < contours.Count; i++)
        {
            var part = contours[i].TightBounds;
            if (part.Width * part.Height > area * 0.6f || part.Width * part.Height < area * 0.002f)
                continue;
            var distance = ((part.MidX - bounds.Left) / bounds.Width + (part.MidY - bounds.Top) / bounds.Height) / 2;
            var light = 0.5f - distance + (i * 37 % 7 - 3) * 0.05f;
            paint.Color = light > 0 ? Faint(Colour.White, MathF.Min(0.55f, light * 0.9f)) : Faint(Theme.Ink, MathF.Min(0.3f, -light * 0.6f));
            canvas.DrawPath(contours[i], paint);
        }
    }

    // An edge is what the outline leaves free when it is moved a little.
    void DrawEdges(SKCanvas canvas, SKPath path, float ink)
    {
        using var around = new SKPath(path) { FillType = SKPathFillType.InverseWinding };
        Draw(ink * 0.35f, ink * 0.55f, Faint(Colour.White, 0.55f));
        Draw(-ink * 0.3f, -ink * 0.6f, Faint(Palette.Darker(bottom, 0.35f), 0.8f));

        void Draw(float x, float y, SKColor colour)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour };
            canvas.Save();
            canvas.Translate(x, y);
            canvas.DrawPath(around, paint);
            canvas.Restore();
        }
    }

    static SKColor Faint(Colour colour, float alpha) => colour.ToSkia().WithAlpha((byte)(alpha * 255));
}
