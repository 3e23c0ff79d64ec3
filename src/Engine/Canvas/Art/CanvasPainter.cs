using Engine.Canvas.Pictures;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>Turns what elements look like into quads of atlas pages.</summary>
/// <remarks>Without pages to bake for, it only works out the quads.</remarks>
public sealed partial class CanvasPainter(IAtlasPages? pages = null)
{
    readonly CanvasSprites sprites = new(pages);

    // What is aloft waits here until everything else is drawn.
    readonly List<(Element Element, Matrix3x2 Transform, float Alpha)> aloft = [];
    bool isDrawingAloft;

    /// <summary>Leads from the units of the element that is drawn to pixels from the screen's lower left corner.</summary>
    public Matrix3x2 Transform { get; set; } = Matrix3x2.Identity;

    /// <summary>How solid everything is that is drawn now.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>The enlargement of what is drawn now, see <see cref="Element.Enlargement"/>.</summary>
    public float Enlargement
    {
        get => sprites.Enlargement;
        set => sprites.Enlargement = value;
    }

    /// <summary>The part of the screen that may be drawn on, in pixels from its lower left corner.</summary>
    public Rect Clip { get; set; }

    /// <summary>Whether nothing can be seen of what is drawn now.</summary>
    public bool IsClippedAway => Clip.Width <= 0 || Clip.Height <= 0;

    /// <summary>Draws a canvas as it was laid out last.</summary>
    public void Paint(CanvasRoot canvas)
    {
        sprites.Begin(canvas.PixelsPerUnit);
        runs.Clear();
        (vertexCount, page) = (0, -1);
        (Transform, Alpha, Clip) = (Matrix3x2.CreateScale(canvas.PixelsPerUnit), 1, new Rect(0, 0, canvas.ScreenSize.X, canvas.ScreenSize.Y));
        canvas.PaintAll(this);
        PaintAloft();
        sprites.Finish();
    }

    /// <summary>Puts an element off until everything else is drawn. False if that is the case by now.</summary>
    internal bool PutOff(Element element)
    {
        if (!isDrawingAloft)
            aloft.Add((element, Transform, Alpha));
        return !isDrawingAloft;
    }

    /// <summary>Narrows the part of the screen that may be drawn on to a rectangle of the element.</summary>
    internal void ClipTo(Rect place)
    {
        var shown = place.Under(Transform);
        var (low, high) = (Round(new Vector2(shown.Left, shown.Bottom)), Round(new Vector2(shown.Right, shown.Top)));
        Clip = Clip.And(new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y));
    }

    /// <summary>Draws a box of the theme.</summary>
    public void Box(BoxStyle style, Rect place, Colour tint)
    {
        var size = Round(place.Size * sprites.Scale);
        if (size.X < 1 || size.Y < 1)
            return;
        Stand(place);
        var box = sprites.Box(style, (int)size.X, (int)size.Y);
        var outside = -2 * box.Sprite.Place.Left;
        Stretch(box, size.X + outside - box.Sprite.Place.Width, size.Y + outside - box.Sprite.Place.Height, tint.Premultiplied());
    }

    /// <summary>Draws a picture, or a slice of it around its middle, from one part of a full turn to another: 0 is at the top, and it goes round with the clock.</summary>
    public void Picture(Artwork art, Rect place, Colour tint, bool glows = false, float from = 0, float to = 1)
    {
        var size = Round(place.Size * sprites.Scale);
        if (size.X < 1 || size.Y < 1 || to <= from)
            return;
        Stand(place);
        var colour = tint.Premultiplied();
        if (glows)
            colour = colour.Faded(Alpha) with { A = 0 }; // light fades sooner than what it lights
        var quad = Fill(sprites.Picture(art, (int)size.X, (int)size.Y), size, colour);
        if (from <= 0 && to >= 1)
            Add(quad);
        else
            AddSlice(quad, from, to);
    }

    /// <summary>Draws a whole page that is no part of the atlas, such as the picture of a second camera. Its first row is the lowest one.</summary>
    public void Page(int number, Rect place, Colour tint)
    {
        Stand(place);
        var (size, colour) = (place.Size * sprites.Scale, tint.Premultiplied());
        Add(new CanvasQuad(number, new Rect(0, 0, size.X, size.Y), Vector2.UnitY, Vector2.UnitX, colour, colour));
    }

    /// <summary>Draws a triangle in plain colours, one a corner.</summary>
    public void Triangle(Vector2 a, Vector2 b, Vector2 c, Colour colourA, Colour colourB, Colour colourC)
    {
        (a, b, c) = (Vector2.Transform(a, Transform), Vector2.Transform(b, Transform), Vector2.Transform(c, Transform));
        var place = sprites.White.UpperLeft;
        var last = new CanvasVertex(c, place, Shown(colourC.Premultiplied()));
        AddFree(sprites.White.Page, new CanvasVertex(a, place, Shown(colourA.Premultiplied())), new CanvasVertex(b, place, Shown(colourB.Premultiplied())), last, last);
    }

    internal void Text(TextLayout layout, TextQuads quads, Rect place, TextAlign align, Colour tint)
    {
        Stand(place);
        quads.Follow(layout, sprites, place.Size, align, tint);
        foreach (ref readonly var quad in quads.All)
            Add(quad);
    }

    void PaintAloft()
    {
        isDrawingAloft = true;
        foreach (var (element, transform, alpha) in aloft)
        {
            (Transform, Alpha) = (transform, alpha);
            element.PaintAll(this);
        }
        isDrawingAloft = false;
        aloft.Clear();
    }

    // Smooth pictures are baked small. Their outermost half pixel is left out, for it fades into what is around it on the page.
    static CanvasQuad Fill(in AtlasSprite sprite, Vector2 size, Colour colour)
    {
        var stretch = size / (sprite.Place.Size + 2 * new Vector2(sprite.Place.Left, sprite.Place.Bottom));
        if (stretch == Vector2.One)
            return new CanvasQuad(sprite, Vector2.Zero, colour, colour);
        var place = new Rect(sprite.Place.Left * stretch.X, sprite.Place.Bottom * stretch.Y, sprite.Place.Width * stretch.X, sprite.Place.Height * stretch.Y);
        var halfPixel = new Vector2(0.5f / Atlas.PageSize);
        return new CanvasQuad(sprite.Page, place, sprite.UpperLeft + halfPixel, sprite.LowerRight - halfPixel, colour, colour);
    }

    // Sides and ends of a box keep their size, what lies between them takes the rest.
    void Stretch(in BoxSprite box, float moreWidth, float moreHeight, Colour colour)
    {
        var place = box.Sprite.Place;
        var (columns, rows) = (moreWidth > 0 ? 3 : 1, moreHeight > 0 ? 3 : 1);
        for (var row = 0; row < rows; row++)
        {
            var (bottom, height) = Part(row, rows, place.Height, box.End);
            var (lower, higher) = Part(row, rows, place.Height + moreHeight, box.End);
            for (var column = 0; column < columns; column++)
            {
                var (left, width) = Part(column, columns, place.Width, box.Side);
                var (shownLeft, shownWidth) = Part(column, columns, place.Width + moreWidth, box.Side);
                var upperLeft = box.Sprite.UpperLeft + new Vector2(left, place.Height - bottom - height) / Atlas.PageSize;
                Add(new CanvasQuad(
                    box.Sprite.Page,
                    new Rect(place.Left + shownLeft, place.Bottom + lower, shownWidth, higher),
                    upperLeft,
                    upperLeft + new Vector2(width, height) / Atlas.PageSize,
                    colour,
                    colour));
            }
        }

        static (float Start, float Length) Part(int index, int count, float length, float fixedLength) => (count, index) switch
        {
            (1, _) => (0, length),
            (_, 0) => (0, fixedLength),
            (_, 1) => (fixedLength, length - 2 * fixedLength),
            _ => (length - fixedLength, fixedLength),
        };
    }
}
