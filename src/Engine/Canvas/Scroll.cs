namespace Engine.Canvas;

/// <summary>A window on children that need more room than there is. They are lined up from top to bottom, or from left to right.</summary>
public sealed class Scroll : Stack
{
    // Where to go with the next layout, when everything has its place.
    Element? wanted;
    float? wantedOffset;

    /// <summary>An empty scroll.</summary>
    public Scroll()
    {
        CatchesTouches = true;
        Clip = new Edges(0);
        Motion = Add(new ScrollMotion(this));
    }

    /// <summary>Whether it scrolls from left to right instead of downwards.</summary>
    public bool IsHorizontal
    {
        get => IsRow;
        set => IsRow = value;
    }

    /// <summary>How far the content is scrolled, in units. It goes a little beyond the ends while a finger pulls. A new value counts from the next layout on.</summary>
    public float Offset
    {
        get => Motion.Offset;
        set
        {
            wantedOffset = value;
            InvalidateLayout();
        }
    }

    /// <summary>How far the content can be scrolled, in units; 0 when everything fits.</summary>
    public float Range { get; private set; }

    /// <summary>How far the content is scrolled, from 0 to 1.</summary>
    public float Progress => CanScroll ? Math.Clamp(Offset / Range, 0, 1) : 0;

    /// <summary>The part of the content that can be seen at once, from 0 to 1.</summary>
    public float ViewShare => CanScroll ? Length / (Length + Range) : 1;

    /// <summary>Whether there is more than fits.</summary>
    public bool CanScroll => Range > 0.5f;

    internal ScrollMotion Motion { get; }

    /// <summary>The length of the window.</summary>
    internal float Length { get; private set; }

    /// <summary>Brings something inside to the middle of the window, as far as the ends allow.</summary>
    public void ScrollTo(Element element)
    {
        wanted = element;
        InvalidateLayout();
    }

    /// <inheritdoc/>
    protected override Vector2 MeasureContent(Vector2 room) => Vector2.Min(base.MeasureContent(room), room);

    /// <inheritdoc/>
    protected override void ArrangeChildren(Rect inside)
    {
        var left = LengthLeft(inside.Size);
        LineUp(inside, Growth(left), Align.Of(MathF.Max(0, left)));
        (Length, Range) = (IsRow ? inside.Width : inside.Height, MathF.Max(0, -left));
        if (wanted != null)
            wantedOffset = PlaceOf(wanted) - Length / 2;
        if (wantedOffset is { } offset)
            Motion.JumpTo(offset);
        (wanted, wantedOffset) = (null, null);
        Motion.Fit();
    }

    /// <summary>How far a way scrolls: down the list when the finger goes up, to the right when it goes left.</summary>
    internal float Along(Vector2 way) => IsRow ? -way.X : way.Y;

    /// <summary>Moves the content by whole pixels, so that nothing in it wobbles.</summary>
    internal void Show(float offset)
    {
        var pixels = Canvas?.PixelsPerUnit ?? 1;
        var shown = MathF.Round(offset * pixels) / pixels;
        ContentShift = IsRow ? new Vector2(-shown, 0) : new Vector2(0, shown);
    }

    // From the beginning of the content to the middle of something in it.
    float PlaceOf(Element element)
    {
        var middle = element.Frame.Size / 2;
        for (var part = element; part != null && part != this; part = part.Parent)
            middle += new Vector2(part.Frame.Left, part.Frame.Bottom);
        return IsRow ? middle.X - Padding.Left : Frame.Height - Padding.Top - middle.Y;
    }
}
