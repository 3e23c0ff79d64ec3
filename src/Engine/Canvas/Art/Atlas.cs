using SkiaSharp;

namespace Engine.Canvas.Art;

/// <summary>Pages full of small pictures. Each is drawn once, at the size in which it is shown.</summary>
sealed class Atlas(IAtlasPages? target)
{
    public const int PageSize = 2048;

    /// <summary>The longest side that a picture may have.</summary>
    public const int LongestSide = PageSize - 2 * Border;

    // Clear pixels around each picture, so that none bleeds into its neighbour.
    const int Border = 1;

    readonly List<AtlasPage> pages = [];
    readonly List<Drawing> waiting = [];

    public int PageCount => pages.Count;

    /// <summary>Keeps a place for a picture about its origin, in whole pixels. It is drawn by the time the frame is finished; its canvas begins at the place's upper left corner.</summary>
    public AtlasSprite Bake(Rect place, Action<SKCanvas> draw)
    {
        var (width, height) = ((int)place.Width + 2 * Border, (int)place.Height + 2 * Border);
        var page = Take(width, height, out var left, out var top);
        if (target != null)
            waiting.Add(new Drawing(page, left, top, width, height, draw));
        var corner = new Vector2(left + Border, top + Border) / PageSize;
        return new AtlasSprite(page, corner, corner + place.Size / PageSize, place);
    }

    /// <summary>Draws whatever the frame needed for the first time.</summary>
    public void Finish()
    {
        // Checked here, because DrawWaiting allocates its closure even when nothing waits.
        if (waiting.Count > 0)
            DrawWaiting();
    }

    public void Clear()
    {
        pages.Clear();
        waiting.Clear();
        target?.Clear();
    }

    // A new screen needs hundreds of pictures, so all cores help.
    void DrawWaiting()
    {
        var drawn = new SKBitmap[waiting.Count];
        Parallel.For(0, drawn.Length, i => drawn[i] = Draw(waiting[i]));
        for (var i = 0; i < drawn.Length; i++)
        {
            var (page, left, top, width, height, _) = waiting[i];
            target!.Upload(page, left, top, width, height, drawn[i].GetPixelSpan());
            drawn[i].Dispose();
        }
        waiting.Clear();
    }

    int Take(int width, int height, out int left, out int top)
    {
        for (var i = 0; i < pages.Count; i++)
            if (pages[i].TryTake(width, height, out left, out top))
                return i;
        pages.Add(new AtlasPage(PageSize));
        target?.Add(PageSize);
        pages[^1].TryTake(width, height, out left, out top);
        return pages.Count - 1;
    }

    static SKBitmap Draw(Drawing drawing)
    {
        var info = new SKImageInfo(drawing.Width, drawing.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var bitmap = new SKBitmap(info);
        using var surface = SKSurface.Create(info, bitmap.GetPixels(), info.RowBytes);
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.Transparent);
        canvas.ClipRect(new SKRect(Border, Border, info.Width - Border, info.Height - Border));
        canvas.Translate(Border, Border);
        drawing.Draw(canvas);
        surface.Flush();
        return bitmap;
    }

    readonly record struct Drawing(int Page, int Left, int Top, int Width, int Height, Action<SKCanvas> Draw);
}
