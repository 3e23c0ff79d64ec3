/*
 * Paints one box onto a Skia canvas in layers: shadow and glow, then ink, lip and rim, then the
 * face with its pattern, gloss and well, and last the light along the face's edge. Draw makes a
 * short-lived instance and runs the four steps in that order, because later layers cover the
 * middle of earlier ones. Outline and Shape make the paths, which the Fill and Stroke helpers
 * paint and dispose.
 */
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Art;

/// <summary>Draws a box, from its shadow up to the light on its edge. Lengths are units; y grows downwards.</summary>
sealed class BoxDrawing : IDisposable
{
    static readonly Colour ShadowColour = new(5, 8, 24);
    static readonly Colour WellColour = new(4, 6, 26);

    readonly SKCanvas canvas;
    readonly BoxStyle style;
    readonly float width;
    readonly float height;
    /// <summary>
    /// Shared by all steps, so whoever sets a shader, mask filter or stroke style must put it back,
    /// or the next shape would inherit it.
    /// </summary>
    readonly SKPaint paint = new() { IsAntialias = true };

    BoxDrawing(SKCanvas canvas, BoxStyle style, float width, float height) =>
        (this.canvas, this.style, this.width, this.height) = (canvas, style, width, height);

    // The surface on which the content stands.
    float Top => style.Sunk;
    /// <summary>
    /// With a height of 100 and a lip of 8 the surface ends at 92, and the lip's colour shows in
    /// the strip below.
    /// </summary>
    float Bottom => height - style.Lip;

    public static void Draw(SKCanvas canvas, BoxStyle style, float width, float height)
    {
        using var drawing = new BoxDrawing(canvas, style, width, height);
        drawing.DrawSurroundings();
        drawing.DrawBody();
        drawing.DrawFace();
        drawing.DrawLight();
    }

    public void Dispose() => paint.Dispose();

    void DrawSurroundings()
    {
        if (style.ShadowStrength > 0)
        {
            canvas.Save();
            canvas.Translate(0, style.ShadowDrop);
            FillBlurred(style.Ink, ShadowColour, style.ShadowStrength, style.ShadowBlur / 2);
            canvas.Restore();
        }
        if (style.Glow > 0)
            FillBlurred(style.Ink + style.Glow / 4, style.GlowColour, 1, style.Glow / 2);
    }

    void DrawBody()
    {
        if (style.Ink > 0)
            Fill(Outline(style.Ink, height), style.InkColour);
        if (style.Lip > 0)
            Fill(Outline(0, height), style.LipColour);
        if (style.Rim == 0)
            return;
        Fill(Outline(0, Bottom), style.RimFill, Top, Bottom);
        Stroke(Outline(-1.4f, Bottom), 2, Top, Bottom, 0.75f, 0.1f, 0.25f);
        // The ink begins Groove units outside the face: with a rim of 6 and a groove of 2 it fills
        // from 4 units inward, and the face drawn next from 6.
        if (style.Groove > 0)
            Fill(Outline(style.Groove - style.Rim, Bottom), style.InkColour);
    }

    void DrawFace()
    {
        using var face = Outline(-style.Rim, Bottom);
        // Fill disposes the path it gets, so it needs one of its own; the face is still wanted for
        // the clip.
        if (style.Fill.Length > 0)
            Fill(Outline(-style.Rim, Bottom), style.Fill, Top + style.Rim, Bottom - style.Rim);
        canvas.Save();
        canvas.ClipPath(face, SKClipOperation.Intersect, antialias: true);
        if (style.Pattern != BoxPattern.None)
            PatternDrawing.Draw(canvas, style.Pattern, width, Bottom, style.PatternStrength);
        if (style.Gloss > 0)
            DrawGloss();
        if (style.Well > 0)
            DrawWell();
        canvas.Restore();
    }

    // A sheen over the upper half, with a hard lower edge.
    void DrawGloss()
    {
        var middle = Top + (Bottom - Top) * 0.47f;
        using var shader = CanvasColours.Gradient(Top, middle, White(style.Gloss), White(style.Gloss * 0.35f));
        paint.Shader = shader;
        canvas.DrawRect(0, Top, width, middle - Top, paint);
        paint.Shader = null;
    }

    // The upper edge throws a shadow into a sunken box: a soft line drawn just outside of it, moved down.
    void DrawWell()
    {
        const float Line = 14;
        const float Blur = 4;
        const float Down = 5;
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur);
        // The path lies half a line outside the face, so the line's inner edge would just touch
        // it; Down then pushes 5 units into view at the top.
        var (left, top) = (style.Rim - Line / 2, Top + style.Rim - Line / 2);
        using var edge = Shape(new SKRect(left, top + Down, width - left, Bottom + 13 + Down), style.Radius + Line / 2);
        paint.MaskFilter = blur;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Line;
        paint.Color = WellColour.ToSkia().WithAlpha(Alpha(style.Well));
        canvas.DrawPath(edge, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.MaskFilter = null;
    }

    void DrawLight()
    {
        const float Line = 3;
        const float Reach = 40;
        // The path runs half a line inside the face, so the line touches the edge from within. It
        // fades over 70 percent of the height, 40 at most: 28 for a surface 40 high.
        if (style.Light > 0)
            Stroke(Outline(-style.Rim - Line / 2, Bottom), Line, Top + style.Rim, Top + style.Rim + MathF.Min((Bottom - Top) * 0.7f, Reach), style.Light, 0);
    }

    /// <summary>
    /// Takes over the path and disposes it, so a caller must not use it afterwards.
    /// </summary>
    void Fill(SKPath path, Colour colour)
    {
        paint.Color = colour.ToSkia();
        canvas.DrawPath(path, paint);
        path.Dispose();
    }

    void Fill(SKPath path, Colour[] colours, float top, float bottom)
    {
        using var shader = CanvasColours.Gradient(top, bottom, colours);
        paint.Shader = shader;
        // Skia multiplies a shader by the paint's alpha, so one left over from an earlier colour
        // would dim the gradient.
        paint.Color = SKColors.White;
        canvas.DrawPath(path, paint);
        paint.Shader = null;
        path.Dispose();
    }

    void FillBlurred(float grow, Colour colour, float strength, float blur)
    {
        using var filter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        paint.MaskFilter = filter;
        paint.Color = colour.ToSkia().WithAlpha((byte)(colour.A * strength));
        if (style.Skew == 0)
            canvas.DrawRoundRect(Bounds(grow, height), style.Radius + grow, style.Radius + grow, paint); // blurred several times faster than a path
        else
        {
            using var outline = Outline(grow, height);
            canvas.DrawPath(outline, paint);
        }
        paint.MaskFilter = null;
    }

    // A white line whose strength changes on the way down.
    void Stroke(SKPath path, float line, float top, float bottom, params ReadOnlySpan<float> strengths)
    {
        var colours = new Colour[strengths.Length];
        for (var i = 0; i < colours.Length; i++)
            colours[i] = White(strengths[i]);
        using var shader = CanvasColours.Gradient(top, bottom, colours);
        paint.Shader = shader;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = line;
        paint.Color = SKColors.White;
        canvas.DrawPath(path, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.Shader = null;
        path.Dispose();
    }

    /// <summary>The shape of the box, larger or smaller on all sides, down to a height.</summary>
    SKPath Outline(float grow, float bottom) => Shape(Bounds(grow, bottom), style.Radius + grow);

    SKRect Bounds(float grow, float bottom) => new(-grow, Top - grow, width + grow, bottom + grow);

    SKPath Shape(SKRect bounds, float radius)
    {
        using var path = new SKPathBuilder();
        // A rim wider than the radius makes the sum negative, which gives square corners. The
        // inner Max keeps the upper limit from falling below 0, where Clamp would throw.
        radius = Math.Clamp(radius, 0, MathF.Max(0, MathF.Min(bounds.Width, bounds.Height) / 2));
        if (style.Skew == 0)
            path.AddRoundRect(new SKRoundRect(bounds, radius));
        else
            AddLeaning(path, bounds, radius);
        return path.Detach();
    }

    // The upper edge stands to the right, as slanted letters do.
    void AddLeaning(SKPathBuilder path, SKRect bounds, float radius)
    {
        // Skew is a percentage of the height: 20 on a height of 50 leans by 10. The upper left and
        // lower right corners move inward, so the shape stays within its bounds.
        var lean = style.Skew * bounds.Height / 100;
        ReadOnlySpan<SKPoint> corners =
        [
            new(bounds.Left + lean, bounds.Top), new(bounds.Right, bounds.Top), new(bounds.Right - lean, bounds.Bottom), new(bounds.Left, bounds.Bottom),
        ];
        for (var i = 0; i < corners.Length; i++)
        {
            // The corners run clockwise, so i + 3 is the one before and i + 1 the one after; the
            // corner itself only bends the curve between the two points.
            var start = Near(corners[i], corners[(i + 3) % 4], radius);
            if (i == 0)
                path.MoveTo(start);
            else
                path.LineTo(start);
            path.QuadTo(corners[i], Near(corners[i], corners[(i + 1) % 4], radius));
        }
        path.Close();
    }

    static SKPoint Near(SKPoint from, SKPoint to, float distance)
    {
        var way = to - from;
        // Goes no farther than the middle of a side, so neighbouring curves can't overlap: for a
        // distance of 20, a side of 100 gives 0.2, and one of 30 gives 20 / 40, which is 15 units.
        var part = distance / MathF.Max(way.Length, distance * 2);
        return new SKPoint(from.X + way.X * part, from.Y + way.Y * part);
    }

    static Colour White(float strength) => Colour.White with { A = Alpha(strength) };

    /// <summary>
    /// Expects 0 to 1 and drops the fraction: 0.5 gives 127.
    /// </summary>
    static byte Alpha(float strength) => (byte)(strength * 255);
}
