using Engine.Canvas;

namespace Engine.Widgets.Layout;

/// <summary>Arranges its children one after the other.</summary>
public abstract class Line : ParentWidget
{
    private protected Line(IEnumerable<Widget> children) : base(children) { }

    /// <summary>Room between neighbours.</summary>
    public float Gap { get; init; }

    /// <summary>Where the children stand along the line when there is room left over.</summary>
    public Alignment Align { get; init; }

    /// <summary>Where a child stands across the line.</summary>
    public Alignment CrossAlign { get; init; } = Alignment.Centre;

    /// <summary>Whether it is as long as it can be instead of as long as its children. Children without a size of their own share the rest then.</summary>
    public bool Fills { get; init; }

    internal abstract bool IsRow { get; }

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new LineState();

    sealed class LineState : ParentState<Line>
    {
        static readonly WidgetViewReference RowView = new(nameof(RowWidget), static () => new Row().Add(new LineView()));
        static readonly WidgetViewReference ColumnView = new(nameof(ColumnWidget), static () => new Column().Add(new LineView()));

        public override WidgetViewReference View => Widget.IsRow ? RowView : ColumnView;

        protected override WidgetSize CalculateSize()
        {
            var size = SizeInLines(Widget.IsRow ? int.MaxValue : 1, new Vector2(Widget.Gap));
            if (!Widget.Fills)
                return size;
            return Widget.IsRow ? size with { MaxWidth = float.PositiveInfinity } : size with { MaxHeight = float.PositiveInfinity };
        }
    }

    sealed class LineView : View<LineState>
    {
        readonly ChildPanels children = new();

        protected override void Render()
        {
            var widget = State.Arguments;
            var stack = (Stack)Element;
            (stack.Gap, stack.Align, stack.CrossAlign) = (widget.Gap, widget.Align, widget.CrossAlign);
            var length = widget.Fills ? Extent.Full : Extent.Content;
            var isThick = float.IsPositiveInfinity(widget.IsRow ? State.Size.MaxHeight : State.Size.MaxWidth);
            var thickness = isThick ? Extent.Full : Extent.Content;
            (stack.Width, stack.Height) = widget.IsRow ? (length, thickness) : (thickness, length);
            children.Render(State.Children, stack, new ChildFit(!widget.IsRow, widget.IsRow, widget.Fills));
        }
    }
}
