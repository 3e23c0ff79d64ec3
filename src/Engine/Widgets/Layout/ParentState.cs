namespace Engine.Widgets.Layout;

abstract class ParentState<TWidget> : ViewState<TWidget> where TWidget : ParentWidget
{
    readonly ChildStates children;

    protected ParentState() => children = CreateChildren(() => Widget.Children);

    internal TWidget Arguments => Widget;

    internal IReadOnlyList<State> Children => children.Current;

    // How large the children are in lines of so many. Widths add up in a line, heights from line to line.
    protected WidgetSize SizeInLines(int perLine, Vector2 gap)
    {
        var total = new WidgetSize(0, 0, -gap.Y, -gap.Y);
        foreach (var line in Children.Where(static child => child.Size != default).Chunk(perLine))
            total = Below(total, SizeOfLine(line, gap.X), gap.Y);
        return total.MaxHeight < 0 ? default : total;
    }

    static WidgetSize SizeOfLine(State[] line, float gap)
    {
        var gaps = (line.Length - 1) * gap;
        return new WidgetSize(
            line.Sum(static child => child.Size.MinWidth) + gaps, line.Sum(static child => child.Size.MaxWidth) + gaps,
            line.Max(static child => child.Size.MinHeight), line.Max(static child => child.Size.MaxHeight));
    }

    static WidgetSize Below(in WidgetSize upper, in WidgetSize lower, float gap) => new(
        MathF.Max(upper.MinWidth, lower.MinWidth), MathF.Max(upper.MaxWidth, lower.MaxWidth),
        upper.MinHeight + gap + lower.MinHeight, upper.MaxHeight + gap + lower.MaxHeight);
}
