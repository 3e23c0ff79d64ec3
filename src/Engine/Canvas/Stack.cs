namespace Engine.Canvas;

/// <summary>Lines its children up, one after the other. Free ones hang by their anchors instead, hidden ones take no room.</summary>
public abstract class Stack : Element
{
    /// <summary>Room between neighbours.</summary>
    public float Gap { get; set => SetInside(ref field, value); }

    /// <summary>Where the line stands when there is room left over and nothing in it grows.</summary>
    public Alignment Align { get; set => SetInside(ref field, value); }

    /// <summary>Where a child stands across the line.</summary>
    public Alignment CrossAlign { get; set => SetInside(ref field, value); } = Alignment.Centre;

    private protected bool IsRow { get; set => SetInside(ref field, value); }

    private protected override bool LinesUpChildren => true;

    /// <inheritdoc/>
    protected override Vector2 MeasureContent(Vector2 room)
    {
        var isLengthOpen = IsRow ? IsWidthOpen : IsHeightOpen;
        var growth = isLengthOpen ? 0 : Growth(LengthLeft(room));
        var (length, thickness) = (0f, 0f);
        foreach (var child in children)
        {
            if (!child.IsInLine)
                continue;
            var size = isLengthOpen ? MeasureChild(child, room) : SizeInLine(child, room, growth);
            length += Along(size) + Gap;
            thickness = MathF.Max(thickness, Across(size));
        }
        return Turn(MathF.Max(0, length - Gap), thickness);
    }

    /// <inheritdoc/>
    protected override void ArrangeChildren(Rect inside)
    {
        var left = LengthLeft(inside.Size);
        var squeeze = IsRow && left < 0 ? SqueezeTexts(inside.Size, ref left) : 1;
        LineUp(inside, Growth(left), Align.Of(left), squeeze);
    }

    /// <summary>What is left of the length beside the children that don't grow.</summary>
    private protected float LengthLeft(Vector2 room)
    {
        var left = Along(room) + Gap;
        foreach (var child in children)
            if (child.IsInLine)
                left -= Gap + (child.Grow > 0 ? 0 : Along(MeasureChild(child, room)));
        return left;
    }

    /// <summary>The length that a child gets for each 1 of its Grow.</summary>
    private protected float Growth(float left)
    {
        var parts = 0f;
        foreach (var child in children)
            if (child.IsInLine)
                parts += child.Grow;
        return parts > 0 ? MathF.Max(0, left) / parts : 0;
    }

    private protected void LineUp(Rect inside, float growth, float start, float squeeze = 1)
    {
        var place = growth > 0 ? 0 : start;
        foreach (var child in children)
            if (child.IsInLine)
            {
                var size = SizeInLine(child, inside.Size, growth);
                if (CanGiveWay(child))
                    size.X *= squeeze;
                var corner = Turn(place, CrossAlign.Of(Across(inside.Size - size)));
                child.Arrange(new Rect(inside.Left + corner.X, inside.Top - corner.Y - size.Y, size.X, size.Y));
                place += Along(size) + Gap;
            }
            else if (child.IsShown)
                child.Hang(inside);
    }

    // In a row that is too short, texts give way: they can get smaller. The answer is the share of their width that they keep.
    float SqueezeTexts(Vector2 room, ref float left)
    {
        var widths = 0f;
        foreach (var child in children)
            if (child.IsInLine && CanGiveWay(child))
                widths += MeasureChild(child, room).X;
        if (widths <= -left)
            return 1;
        var kept = (widths + left) / widths;
        left = 0;
        return kept;
    }

    static bool CanGiveWay(Element child) => child is Text { Wraps: false, Grow: <= 0, Width.FitsContent: true };

    Vector2 SizeInLine(Element child, Vector2 room, float growth)
    {
        if (child.Grow <= 0)
            return MeasureChild(child, room);
        var length = child.Grow * growth;
        return Turn(length, Across(MeasureChild(child, Turn(length, Across(room)))));
    }

    float Along(Vector2 size) => IsRow ? size.X : size.Y;

    float Across(Vector2 size) => IsRow ? size.Y : size.X;

    Vector2 Turn(float along, float across) => IsRow ? new Vector2(along, across) : new Vector2(across, along);
}
