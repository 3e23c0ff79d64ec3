using Engine.Canvas;

namespace Engine.Widgets.Layout;

/// <summary>Arranges its children from left to right and goes on below when a line is full.</summary>
public sealed class GridFlow(params IEnumerable<Widget> children) : ParentWidget(children)
{
    /// <summary>How many stand in a line.</summary>
    public int MaxPerLine { get; init; } = 1;

    /// <summary>Where the lines stand when there is room beside them, and the last one when it is shorter.</summary>
    public Alignment Align { get; init; }

    /// <summary>Where the lines stand when there is room above and below them.</summary>
    public Alignment VerticalAlign { get; init; }

    /// <summary>Room between neighbours in a line.</summary>
    public float Gap { get; init; }

    /// <summary>Room between lines.</summary>
    public float LineGap { get; init; }

    /// <summary>Room around the lines.</summary>
    public Edges Padding { get; init; }

    /// <summary>Whether it is as large as it can be instead of as large as its children.</summary>
    public bool Fills { get; init; }

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new GridFlowState();

    sealed class GridFlowState : ParentState<GridFlow>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(GridFlow), static () => new Element().Add(new GridFlowView()));

        public override WidgetViewReference View => ViewReference;

        protected override WidgetSize CalculateSize()
        {
            if (Widget.Fills)
                return WidgetSize.Free;
            var lines = SizeInLines(Widget.MaxPerLine, new Vector2(Widget.Gap, Widget.LineGap));
            var (across, down) = (Widget.Padding.Horizontal, Widget.Padding.Vertical);
            return new WidgetSize(lines.MinWidth + across, lines.MaxWidth + across, lines.MinHeight + down, lines.MaxHeight + down);
        }
    }

    sealed class GridFlowView : View<GridFlowState>
    {
        readonly ChildPanels children = new();
        Grid grid = null!;

        protected override void OnAdded() => grid = Element.Add(new Grid { Height = Extent.Content });

        protected override void Render()
        {
            var widget = State.Arguments;
            (grid.Columns, grid.Gap, grid.LineGap, grid.Padding) = (widget.MaxPerLine, widget.Gap, widget.LineGap, widget.Padding);
            (grid.Align, grid.LineAlign) = (widget.Align, widget.Align);
            grid.Anchor = grid.Pivot = new Vector2(0.5f, 1 - widget.VerticalAlign.Of(1));
            Element.Width = Element.Height = widget.Fills ? Extent.Full : Extent.Content;
            children.Render(State.Children, grid, default);
        }
    }
}
