using Engine.Canvas.Pictures;
using SkiaSharp;

namespace Engine.Canvas.Art;

/// <summary>Bakes whatever is drawn when it is drawn for the first time, at its exact size.</summary>
sealed class CanvasSprites(IAtlasPages? pages)
{
    // Long play fills the atlas with sizes, languages and numbers that nobody sees any more.
    const int UsualPages = 6;

    // The places of letters, their sizes and the width of their ink are rounded to quarters of a pixel.
    const int Quarters = 4;

    // Taller boxes are stretched in the middle, where nobody sees it.
    const int TallestBox = 1024;

    const int StretchedColumns = 4;
    const int LongestSmoothSide = 256;

    readonly Atlas atlas = new(pages);
    readonly Dictionary<(BoxStyle, int Width, int Height, float Scale), BoxSprite> boxes = [];
    readonly Dictionary<(Artwork, int Width, int Height), AtlasSprite> pictures = [];
    readonly Dictionary<LetterKey, AtlasSprite> letters = [];
    int mostPages = UsualPages;
    int framesSinceStart;
    float wantedScale;
    float usualScale;

    /// <summary>Pixels a unit for which things are baked now.</summary>
    public float Scale => usualScale * Enlargement;

    /// <summary>The enlargement of what is drawn now, see <see cref="Element.Enlargement"/>.</summary>
    public float Enlargement { get; set; } = 1;

    /// <summary>Changes when all sprites are baked anew.</summary>
    public int Version { get; private set; }

    /// <summary>A plain white place, for whatever has no picture.</summary>
    public AtlasSprite White { get; private set; }

    /// <summary>Begins a frame. While the player drags the edge of the window the old sprites are stretched.</summary>
    public void Begin(float scale)
    {
        var isSteady = scale == wantedScale || usualScale == 0;
        wantedScale = scale;
        if (scale != usualScale && isSteady)
            Restart(scale);
        else if (atlas.PageCount > mostPages)
        {
            // When a single frame needs that many pages, every frame would start over.
            if (framesSinceStart <= 1)
                mostPages = atlas.PageCount * 2;
            Restart(usualScale);
        }
        framesSinceStart++;
    }

    /// <summary>Ends a frame: whatever it needed for the first time is drawn.</summary>
    public void Finish() => atlas.Finish();

    public BoxSprite Box(BoxStyle style, int width, int height)
    {
        if (style.Pattern == BoxPattern.None)
        {
            var side = (int)MathF.Ceiling(style.SideWidth(height / Scale) * Scale);
            (width, height) = (Math.Min(width, 2 * side + StretchedColumns), Math.Min(height, TallestBox));
        }
        else
        {
            var longest = Atlas.LongestSide - 2 * Margin(style.Overhang);
            (width, height) = (Math.Min(width, longest), Math.Min(height, longest));
        }
        return boxes.TryGetValue((style, width, height, Scale), out var box) ? box : boxes[(style, width, height, Scale)] = Bake(style, width, height);
    }

    /// <summary>A picture that fills a size in pixels. Smooth and very large ones are smaller and have to be stretched.</summary>
    public AtlasSprite Picture(Artwork art, int width, int height)
    {
        var longest = art.IsSmooth ? LongestSmoothSide : Atlas.LongestSide - 2 * (int)MathF.Ceiling(art.Overhang(width));
        var part = MathF.Min(1, (float)longest / Math.Max(width, height));
        (width, height) = (Math.Max(1, (int)(width * part)), Math.Max(1, (int)(height * part)));
        return pictures.TryGetValue((art, width, height), out var picture) ? picture : pictures[(art, width, height)] = Bake(art, width, height);
    }

    /// <summary>A letter in white, a part of a pixel to the right; with a width of ink, its outline and what the drop adds below.</summary>
    public AtlasSprite Letter(Glyph glyph, float size, float shift, float ink = 0, int drop = 0)
    {
        var key = new LetterKey(glyph, (int)(size * Quarters + 0.5f), (int)(shift * Quarters), (int)(ink * Quarters + 0.5f), drop);
        return letters.TryGetValue(key, out var letter) ? letter : letters[key] = Bake(key);
    }

    void Restart(float scale)
    {
        atlas.Clear();
        boxes.Clear();
        pictures.Clear();
        letters.Clear();
        usualScale = scale;
        Version++;
        framesSinceStart = 0;
        var white = atlas.Bake(new Rect(0, 0, 4, 4), canvas => canvas.Clear(SKColors.White));
        var middle = (white.UpperLeft + white.LowerRight) / 2;
        White = white with { UpperLeft = middle, LowerRight = middle };
    }

    BoxSprite Bake(BoxStyle style, int width, int height)
    {
        var scale = Scale; // it is drawn at the end of the frame
        var sprite = Bake(width, height, Margin(style.Overhang), canvas =>
        {
            canvas.Scale(scale);
            BoxDrawing.Draw(canvas, style, width / scale, height / scale);
        });
        return new BoxSprite(sprite, (int)(sprite.Place.Width - StretchedColumns) / 2, (int)sprite.Place.Height / 4);
    }

    AtlasSprite Bake(Artwork art, int width, int height) => Bake(width, height, (int)MathF.Ceiling(art.Overhang(width)), canvas => art.Draw(canvas, width, height));

    AtlasSprite Bake(int width, int height, int margin, Action<SKCanvas> draw) =>
        atlas.Bake(new Rect(-margin, -margin, width + 2 * margin, height + 2 * margin), canvas =>
        {
            canvas.Translate(margin, margin);
            draw(canvas);
        });

    AtlasSprite Bake(LetterKey key)
    {
        var outline = key.Glyph.Outline((float)key.Size / Quarters);
        if (outline == null || outline.IsEmpty)
            return default;

        var (shift, ink) = ((float)key.Shift / Quarters, (float)key.Ink / Quarters);
        var bounds = outline.TightBounds;
        bounds.Inflate(ink + 1, ink + 1);
        var (left, top) = (MathF.Floor(bounds.Left), MathF.Floor(bounds.Top));
        var (width, height) = (MathF.Ceiling(bounds.Right + shift) - left, MathF.Ceiling(bounds.Bottom) + key.Drop - top);
        return atlas.Bake(new Rect(left, -top - height, width, height), canvas =>
        {
            using var path = outline;
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            if (ink > 0)
                (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, 2 * ink, SKStrokeJoin.Round);
            canvas.Translate(shift - left, -top);
            for (var i = 0; i <= key.Drop; i++)
            {
                canvas.DrawPath(path, paint);
                canvas.Translate(0, 1);
            }
        });
    }

    int Margin(float overhang) => (int)MathF.Ceiling(overhang * Scale);

    readonly record struct LetterKey(Glyph Glyph, int Size, int Shift, int Ink, int Drop);
}
