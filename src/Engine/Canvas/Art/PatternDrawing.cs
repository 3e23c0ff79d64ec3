/*
 * Fills an area from (0, 0) to a width and height with one of several white patterns, at a
 * strength that becomes the paint's alpha. Draw is the way in: the Add methods put contours into
 * one path builder, and Draw paints them in a single call, so that overlapping contours don't
 * brighten each other. Flames and the rainbow paint on the canvas themselves and leave Draw early.
 * Shapes run past the edges, and clipping them is left to the canvas that is passed in.
 */
using SkiaSharp;

namespace Engine.Canvas.Art;

/// <summary>Draws the patterns of boxes in white, so that colour is never the only sign. Lengths are units; y grows downwards.</summary>
static class PatternDrawing
{
    /// <summary>
    /// The leading FF makes each colour opaque, so the gradient does not depend on the strength
    /// given to Draw.
    /// </summary>
    static readonly SKColor[] Rainbow = [new(0xFFFF6FD8), new(0xFF8A7BFF), new(0xFF4FE3FF), new(0xFF8CFFB0), new(0xFFFFF07A), new(0xFFFF8FA8)];

    /// <summary>
    /// A pattern without a case of its own leaves the path empty, and nothing appears.
    /// </summary>
    public static void Draw(SKCanvas canvas, BoxPattern pattern, float width, float height, float strength)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = White(strength) };
        using var path = new SKPathBuilder();
        switch (pattern)
        {
            case BoxPattern.Stripes:
                AddStripes(path, width, height);
                break;
            case BoxPattern.Dots:
                AddDots(path, width, height);
                break;
            case BoxPattern.Chevrons:
                AddChevrons(path, width, height);
                // Chevrons are open lines; filled, each would become a triangle.
                MakeLines(paint, 13);
                break;
            case BoxPattern.Hexagons:
                AddHexagons(path, width, height);
                MakeLines(paint, 4);
                break;
            case BoxPattern.Rays:
                AddRays(path, width, height);
                break;
            case BoxPattern.Flames:
                DrawFlames(canvas, paint, width, height);
                return;
            case BoxPattern.Rainbow:
                DrawRainbow(canvas, paint, width, height);
                return;
            case BoxPattern.Shine:
                // The first band takes 34 units of the lower edge, then 14 stay free, and a
                // thinner one of 12 follows.
                AddBand(path, width * 0.1f, height, 34, 0.45f);
                AddBand(path, width * 0.1f + 48, height, 12, 0.45f);
                break;
        }
        using var shape = path.Detach();
        canvas.DrawPath(shape, paint);
    }

    static void AddStripes(SKPathBuilder path, float width, float height)
    {
        // Bands lean to the right, so they must begin left of the box to reach its upper left
        // corner: at a height of 100 the second one begins at -48 and meets the top at 22.
        for (var x = -height; x < width + height; x += 52)
            AddBand(path, x, height, 24, 0.7f);
    }

    // A slanted band that begins at the lower edge.
    static void AddBand(SKPathBuilder path, float left, float height, float width, float lean)
    {
        path.MoveTo(left, height);
        path.LineTo(left + height * lean, 0);
        path.LineTo(left + height * lean + width, 0);
        path.LineTo(left + width, height);
        path.Close();
    }

    // Halftone: rows of dots that shrink on their way up.
    static void AddDots(SKPathBuilder path, float width, float height)
    {
        const float Row = 13;
        const float Column = 15;
        const float Largest = 6.2f;
        for (var row = 0; row * Row < height; row++)
        {
            // At a height of 130 the radius is 6.2 in row 0, 3.7 in row 3 and 1.2 in row 6. Row 7
            // would get 0.4, which is under the limit, so the dots end before three quarters of
            // the height.
            var radius = Largest * (1 - row * Row / (height * 0.75f));
            if (radius < 0.6f)
                return;
            // Odd rows begin half a column, 7.5 units, further right.
            for (var x = row % 2 * Column / 2; x < width + Column; x += Column)
                path.AddCircle(x, height - row * Row, radius);
        }
    }

    static void AddChevrons(SKPathBuilder path, float width, float height)
    {
        // It begins above the box because the arms hang 44 units below the tip: the first chevron,
        // with its tip at -30, still shows at y 14 on both sides.
        for (var y = -30f; y < height + 90; y += 40)
        {
            path.MoveTo(-6, y + 44);
            path.LineTo(width / 2, y);
            path.LineTo(width + 6, y + 44);
        }
    }

    static void AddHexagons(SKPathBuilder path, float width, float height)
    {
        const float Radius = 19;
        // About the cosine of 30 degrees, which makes the six sides equal.
        const float HalfWidth = Radius * 0.87f;
        for (var row = 0; row * 33 < height + 66; row++)
            for (var column = 0; column * 44 < width + 88; column++)
            {
                // Odd rows shift by half the distance of 44. Rows are 33 apart while a hexagon is
                // 38 high, so the points of one row reach between those of the next.
                var (x, y) = (column * 44 + row % 2 * 22 - 6, row * 33);
                path.MoveTo(x, y - Radius);
                path.LineTo(x + HalfWidth, y - Radius / 2);
                path.LineTo(x + HalfWidth, y + Radius / 2);
                path.LineTo(x, y + Radius);
                path.LineTo(x - HalfWidth, y + Radius / 2);
                path.LineTo(x - HalfWidth, y - Radius / 2);
                path.Close();
            }
    }

    static void AddRays(SKPathBuilder path, float width, float height)
    {
        const int Rays = 14;
        // Width plus height is longer than the way from the centre to any corner, so the rays end
        // outside the box.
        var (x, y, length) = (width / 2, height * 0.42f, width + height);
        for (var i = 0; i < Rays; i++)
        {
            path.MoveTo(x, y);
            LineTowards(i);
            // Half a step further, so that lit and dark wedges are equally wide, about 12.9
            // degrees each.
            LineTowards(i + 0.5f);
            path.Close();
        }

        void LineTowards(float ray)
        {
            var (sin, cos) = MathF.SinCos(ray * MathF.Tau / Rays);
            path.LineTo(x + cos * length, y + sin * length);
        }
    }

    // Two rows, the far one higher. Each flame is drawn for itself, so that it is brighter where they meet.
    static void DrawFlames(SKCanvas canvas, SKPaint paint, float width, float height)
    {
        for (var row = 0; row < 2; row++)
            for (var i = -1; i * 34 < width + 34; i++)
            {
                // The last term makes the tips uneven in a fixed way: from i = 0 on they are
                // raised by 0, 27, 9, 36 and 18 units, then it repeats.
                var (x, y) = (i * 34 + row * 17, height * (0.62f - 0.22f * row) - i * 53 % 5 * 9);
                using var flame = new SKPathBuilder();
                flame.MoveTo(x - 24, height + 4);
                flame.QuadTo(x - 18, y + 60, x, y);
                flame.QuadTo(x + 18, y + 60, x + 24, height + 4);
                flame.Close();
                using var path = flame.Detach();
                canvas.DrawPath(path, paint);
            }
    }

    static void DrawRainbow(SKCanvas canvas, SKPaint paint, float width, float height)
    {
        using (var colours = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(width, height), Rainbow, null, SKShaderTileMode.Clamp))
        {
            paint.Shader = colours;
            // The paint's alpha also thins a shader, so it is set to full here.
            paint.Color = SKColors.White;
            canvas.DrawRect(0, 0, width, height, paint);
            // The sparks use this paint too and would otherwise be filled with the gradient.
            paint.Shader = null;
        }
        Draw(canvas, BoxPattern.Rays, width, height, 0.2f);
        paint.Color = White(0.55f);
        // Steps wrapped at the edges scatter the sparks alike at each drawing: in a width of 300,
        // spark 5 stands at 369.5 - 300 = 69.5. Radii lie between 6 and 18.
        for (var i = 0; i < 22; i++)
            DrawSpark(canvas, paint, (i * 71.3f + 13) % width, (i * 47.9f + 17) % height, 6 + i * 7 % 13);
    }

    static void DrawSpark(SKCanvas canvas, SKPaint paint, float x, float y, float radius)
    {
        // The control point of all four curves is the centre, which draws the sides in and leaves
        // sharp tips.
        using var spark = new SKPathBuilder();
        spark.MoveTo(x, y - radius);
        spark.QuadTo(x, y, x + radius, y);
        spark.QuadTo(x, y, x, y + radius);
        spark.QuadTo(x, y, x - radius, y);
        spark.QuadTo(x, y, x, y - radius);
        spark.Close();
        using var path = spark.Detach();
        canvas.DrawPath(path, paint);
    }

    static void MakeLines(SKPaint paint, float width) => (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, width);

    /// <summary>
    /// Expects 0 to 1, so that the result fits a byte: 0.55 gives 140.
    /// </summary>
    static SKColor White(float strength) => SKColors.White.WithAlpha((byte)(strength * 255));
}
