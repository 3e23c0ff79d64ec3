namespace Engine.Canvas;

// Places. The parent decides: it measures its children where their content counts, and hands each of them a frame.
public partial class Element
{
    bool needsLayout = true;

    // The last answer about the content holds until something inside changes.
    (Vector2 Room, bool IsWidthOpen, bool IsHeightOpen) measuredFor;
    Vector2 measured;
    bool isMeasured;

    /// <summary>The point of the parent where the element hangs: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 Anchor { get; set => SetPlace(ref field, value); } = new(0.5f, 0.5f);

    /// <summary>The point of the element that hangs there. Scale and rotation turn about it, unless <see cref="Origin"/> says otherwise.</summary>
    public Vector2 Pivot { get; set => SetPlace(ref field, value); } = new(0.5f, 0.5f);

    /// <summary>How far the element is moved from there, in units.</summary>
    public Vector2 Position { get; set => SetPlace(ref field, value); }

    /// <summary>How wide the element is.</summary>
    public Extent Width { get; set => SetPlace(ref field, value); } = Extent.Full;

    /// <summary>How high the element is.</summary>
    public Extent Height { get; set => SetPlace(ref field, value); } = Extent.Full;

    /// <summary>Room between the element's edges and its children.</summary>
    public Edges Padding { get; set => SetInside(ref field, value); }

    /// <summary>Whether a stack leaves the element out of its rows and lets it hang by its anchor.</summary>
    public bool IsFree { get; set => SetPlace(ref field, value); }

    /// <summary>The element's part of the room that a stack has left over; 0 takes none.</summary>
    public float Grow { get; set => SetPlace(ref field, value); }

    /// <summary>Where the element stands, from the parent's lower left corner. Scale, rotation and shift come on top.</summary>
    public Rect Frame { get; private set; }

    /// <summary>Whether a stack or grid gives it its place, among others.</summary>
    internal bool IsInLine => isShown && !IsFree;

    // While an element that is as large as its content is measured, it has no size yet.
    private protected bool IsWidthOpen { get; private set; }

    private protected bool IsHeightOpen { get; private set; }

    /// <summary>Has the places inside the element worked out again before the next frame is drawn.</summary>
    public void InvalidateLayout()
    {
        if (needsLayout && !isMeasured)
            return;
        (needsLayout, isMeasured) = (true, false);
        Parent?.InvalidateLayout();
    }

    /// <summary>Has the places worked out again if the size of what the element shows has counted in them.</summary>
    protected void InvalidateContent()
    {
        if (isMeasured)
            InvalidateLayout();
    }

    /// <summary>The size that the element takes in a parent with so much room.</summary>
    public Vector2 Measure(Vector2 room) => Measure(room, isParentWidthOpen: false, isParentHeightOpen: false);

    /// <summary>The size of a child, for <see cref="MeasureContent"/> and <see cref="ArrangeChildren"/>.</summary>
    protected Vector2 MeasureChild(Element child, Vector2 room) => child.Measure(room, IsWidthOpen, IsHeightOpen);

    /// <summary>Puts the element at a place in its parent and works out what changed inside.</summary>
    internal void Arrange(Rect frame)
    {
        var isResized = frame.Size != Frame.Size;
        Frame = frame;
        if (!isResized && !needsLayout)
            return;
        needsLayout = IsWidthOpen = IsHeightOpen = false;
        ArrangeChildren(Surface.Inside(Padding));
        if (isResized)
            foreach (var behaviour in behaviours)
                behaviour.OnResized();
    }

    /// <summary>The size of what is in the element. Usually its largest child counts.</summary>
    protected virtual Vector2 MeasureContent(Vector2 room)
    {
        var size = Vector2.Zero;
        foreach (var child in children)
            if (child.isShown)
                size = Vector2.Max(size, MeasureChild(child, room));
        return size;
    }

    /// <summary>Gives each child its frame. Usually they hang by their anchors.</summary>
    protected virtual void ArrangeChildren(Rect inside)
    {
        foreach (var child in children)
            if (child.isShown)
                child.Hang(inside);
    }

    /// <summary>Puts the element where its anchor and position say.</summary>
    protected internal void Hang(Rect inside)
    {
        var size = Measure(inside.Size);
        var corner = new Vector2(inside.Left, inside.Bottom) + Anchor * inside.Size + Position - Pivot * size;
        Arrange(new Rect(corner.X, corner.Y, size.X, size.Y));
    }

    // No share can be taken of a size that is still open: there the element's own content counts.
    Vector2 Measure(Vector2 room, bool isParentWidthOpen, bool isParentHeightOpen)
    {
        IsWidthOpen = Width.FitsContent || isParentWidthOpen && Width.Share > 0;
        IsHeightOpen = Height.FitsContent || isParentHeightOpen && Height.Share > 0;
        var size = new Vector2(Width.In(room.X), Height.In(room.Y));
        if (!IsWidthOpen && !IsHeightOpen)
            return size;
        var padding = new Vector2(Padding.Horizontal, Padding.Vertical);
        var inside = new Vector2(IsWidthOpen ? room.X : size.X, IsHeightOpen ? room.Y : size.Y) - padding;
        var content = ContentSize(Vector2.Max(inside, Vector2.Zero)) + padding;
        return new Vector2(IsWidthOpen ? content.X : size.X, IsHeightOpen ? content.Y : size.Y);
    }

    Vector2 ContentSize(Vector2 room)
    {
        var question = (room, IsWidthOpen, IsHeightOpen);
        if (!isMeasured || measuredFor != question)
            (measured, measuredFor, isMeasured) = (MeasureContent(room), question, true);
        return measured;
    }

    // Where the element stands is its parent's business; what stands in it only counts when its size changes.
    void SetPlace<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value))
            return;
        place = value;
        Parent?.InvalidateLayout();
    }

    // Changes something that decides over the places of the children.
    private protected void SetInside<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        InvalidateLayout();
    }
}
