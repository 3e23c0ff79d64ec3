namespace Engine.Canvas;

/// <summary>Lines its children up from left to right and goes on below when a line is full. Free ones hang by their anchors instead, hidden ones take no room.</summary>
public sealed class Grid : Element
{
    /// <summary>How many stand in a line.</summary>
    public int Columns { get; set => SetInside(ref field, Math.Max(1, value)); } = 1;

    /// <summary>Room between neighbours in a line.</summary>
    public float Gap { get; set => SetInside(ref field, value); }

    /// <summary>Room between lines; as much as between neighbours when nothing is said.</summary>
    public float? LineGap { get; set => SetInside(ref field, value); }

    /// <summary>Where the lines stand when there is room beside them.</summary>
    public Alignment Align { get; set => SetInside(ref field, value); }

    /// <summary>Where a line stands that is shorter than the others, as the last one often is.</summary>
    public Alignment LineAlign { get; set => SetInside(ref field, value); }

    private protected override bool LinesUpChildren => true;

    float RoomBetweenLines => LineGap ?? Gap;

    /// <inheritdoc/>
    protected override Vector2 MeasureContent(Vector2 room)
    {
        var size = new Vector2(0, -RoomBetweenLines);
        for (var line = MeasureLine(room, 0); line.Count > 0; line = MeasureLine(room, line.End))
            size = new Vector2(MathF.Max(size.X, line.Size.X), size.Y + RoomBetweenLines + line.Size.Y);
        return Vector2.Max(size, Vector2.Zero);
    }

    /// <inheritdoc/>
    protected override void ArrangeChildren(Rect inside)
    {
        var width = MeasureContent(inside.Size).X;
        var left = inside.Left + Align.Of(inside.Width - width);
        var top = inside.Top;
        var start = 0;
        for (var line = MeasureLine(inside.Size, 0); line.Count > 0; line = MeasureLine(inside.Size, line.End))
        {
            var x = left + LineAlign.Of(width - line.Size.X);
            for (; start < line.End; start++)
                if (children[start].IsInLine)
                {
                    var size = MeasureChild(children[start], Cell(inside.Size));
                    children[start].Arrange(new Rect(x, top - size.Y, size.X, size.Y));
                    x += size.X + Gap;
                }
            top -= line.Size.Y + RoomBetweenLines;
        }
        foreach (var child in children)
            if (child is { IsShown: true, IsFree: true })
                child.Hang(inside);
    }

    // The room of one child: its shares are taken of an equal part of the width.
    Vector2 Cell(Vector2 room) => room with { X = MathF.Max(0, (room.X + Gap) / Columns - Gap) };

    Line MeasureLine(Vector2 room, int start)
    {
        var line = new Line(start, 0, Vector2.Zero);
        while (line.End < children.Count && line.Count < Columns)
        {
            var child = children[line.End];
            line = line with { End = line.End + 1 };
            if (!child.IsInLine)
                continue;
            var size = MeasureChild(child, Cell(room));
            var width = line.Count == 0 ? size.X : line.Size.X + Gap + size.X;
            line = line with { Count = line.Count + 1, Size = new Vector2(width, MathF.Max(line.Size.Y, size.Y)) };
        }
        return line;
    }

    // Children up to "End", hidden ones among them; "Count" of them take part.
    readonly record struct Line(int End, int Count, Vector2 Size);
}
