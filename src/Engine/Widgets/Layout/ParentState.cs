/*
 * Holds the child states of a widget with many children and works out how much room they need in
 * lines. SizeInLines builds up one line with Beside and puts each finished line under the earlier
 * ones with Below.
 */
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
        var (above, line, count) = (default(WidgetSize), default(WidgetSize), 0);
        for (var i = 0; i < Children.Count; i++)
        {
            var size = Children[i].Size;
            // A child without any size takes neither a place in the line nor a gap.
            if (size == default)
                continue;
            // With 2 in a line, the third sized child has count 2, so the full line moves to above
            // and a new one starts.
            if (count++ % perLine > 0)
                line = Beside(line, size, gap.X);
            else
                (above, line) = (Below(above, line, gap.Y), size);
        }
        return Below(above, line, gap.Y);
    }

    static WidgetSize Beside(in WidgetSize left, in WidgetSize right, float gap) => new(
        left.MinWidth + gap + right.MinWidth, left.MaxWidth + gap + right.MaxWidth,
        MathF.Max(left.MinHeight, right.MinHeight), MathF.Max(left.MaxHeight, right.MaxHeight));

    /// <summary>
    /// Nothing above means no gap, so the first line adds none.
    /// </summary>
    static WidgetSize Below(in WidgetSize upper, in WidgetSize lower, float gap) => upper == default ? lower : new(
        MathF.Max(upper.MinWidth, lower.MinWidth), MathF.Max(upper.MaxWidth, lower.MaxWidth),
        upper.MinHeight + gap + lower.MinHeight, upper.MaxHeight + gap + lower.MaxHeight);
}
