using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;

namespace Engine.Widgets.Layout;

// Knows which lines of a long list are in sight or close to it. Only those need views; free room stands in for the others.
sealed class LinesInSight
{
    // Shorter lists are made whole.
    const int LongList = 60;

    // The list is looked through anew whenever it has moved on by so many units.
    const float Step = 200;

    // How far beyond the window lines are made. A fast scroll covers this much in a frame.
    const float Reach = 300;

    readonly Atom<(int Steps, float Length)> window = new(default);

    internal void Reset() => window.Value = default;

    internal void Follow(Scroll scroll) => window.Value = ((int)(scroll.Offset / Step), scroll.Length);

    // The children to show, and the room around them.
    internal (IReadOnlyList<State> Children, Edges Padding) Of(IReadOnlyList<State> children, ScrollGridFlow widget)
    {
        if (children.Count <= LongList || widget.IsHorizontal || !children.All(static child => IsFixed(child.Size)))
            return (children, widget.Padding);
        var lines = children.Chunk(widget.MaxAcross)
            .Select(line => (Children: line, Height: line.Max(static child => child.Size.MaxHeight) + widget.LineGap)).ToList();
        var (steps, length) = window.Value;
        if (length == 0)
            length = PortraitColumn.Size.Y; // nothing has its place yet
        // When the list became shorter, the scroll still stands beyond its new end.
        var top = MathF.Min(steps * Step, lines.Sum(static line => line.Height) - length);
        var (start, end) = (top - Reach, top + Step + length + Reach);
        var (above, below, place) = (0f, 0f, widget.Padding.Top);
        var shown = new List<State>();
        foreach (var (line, height) in lines)
        {
            if (place + height < start)
                above += height;
            else if (place > end)
                below += height;
            else
                shown.AddRange(line);
            place += height;
        }
        return (shown, widget.Padding with { Top = widget.Padding.Top + above, Bottom = widget.Padding.Bottom + below });
    }

    static bool IsFixed(WidgetSize size) =>
        size is { MaxWidth: > 0, MaxHeight: > 0 } && size.MinWidth == size.MaxWidth && size.MinHeight == size.MaxHeight;
}
