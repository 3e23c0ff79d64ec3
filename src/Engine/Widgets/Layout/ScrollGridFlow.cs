using Engine.Canvas;

namespace Engine.Widgets.Layout;

/// <summary>A grid that scrolls when it does not fit. Of a long one with cells of fixed sizes, only what is in sight has views.</summary>
public class ScrollGridFlow(params IEnumerable<Widget> children) : ParentWidget(children)
{
    /// <summary>How many stand next to each other across the way it scrolls.</summary>
    public int MaxAcross { get; init; } = 1;

    /// <summary>Whether it scrolls from left to right instead of downwards.</summary>
    public bool IsHorizontal { get; init; }

    /// <summary>Where the children stand when there is room left across the way it scrolls.</summary>
    public Alignment Align { get; init; }

    /// <summary>Where the rows stand when they all fit.</summary>
    public Alignment AlignWhenShort { get; init; }

    /// <summary>Room between neighbours in a row.</summary>
    public float Gap { get; init; }

    /// <summary>Room between rows.</summary>
    public float LineGap { get; init; }

    /// <summary>Room around the children. It scrolls with them.</summary>
    public Edges Padding { get; init; }

    /// <summary>The greatest extent across the way it scrolls.</summary>
    public float MaxCrossExtent { get; init; } = float.PositiveInfinity;

    /// <summary>The view of a scroll bar that lies over the grid. Its state is an <see cref="IScrollBarState"/>.</summary>
    public WidgetViewReference ScrollBar { get; init; } = WidgetViewReference.None;

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new ScrollState();

    sealed class ScrollState : ParentState<ScrollGridFlow>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(ScrollGridFlow), static () => new Element().Add(new ScrollView()));

        public ScrollState() => Bar = CreateChild(() => new ScrollBar(Widget.ScrollBar));

        public override WidgetViewReference View => ViewReference;

        internal ChildState Bar { get; }

        protected override WidgetSize CalculateSize() => Widget.IsHorizontal
            ? WidgetSize.Free with { MaxHeight = Widget.MaxCrossExtent }
            : WidgetSize.Free with { MaxWidth = Widget.MaxCrossExtent };
    }

    sealed class ScrollView : View<ScrollState>, ICanvasUpdate
    {
        readonly ChildPanels children = new();
        readonly LinesInSight lines = new();
        Scroll scroll = null!;
        Grid grid = null!;
        ViewPanel bar = null!;
        ScrollBar.ScrollBarState? barState;

        public void Update(float seconds)
        {
            barState?.Follow(scroll);
            lines.Follow(scroll);
        }

        protected override void OnAdded()
        {
            scroll = Element.Add(new Scroll());
            grid = scroll.Add(new Grid());
            bar = Element.Add(new ViewPanel());
        }

        protected override void Activate()
        {
            scroll.Offset = 0;
            lines.Reset();
        }

        protected override void Render()
        {
            var widget = State.Arguments;
            var count = State.Children.Count;
            var (shown, padding) = lines.Of(State.Children, widget);
            (scroll.IsHorizontal, scroll.Align, scroll.CrossAlign) = (widget.IsHorizontal, widget.AlignWhenShort, widget.Align);
            (grid.Gap, grid.LineGap, grid.Padding) = (widget.Gap, widget.LineGap, padding);
            (grid.Align, grid.LineAlign) = (widget.Align, widget.Align);
            grid.Columns = widget.IsHorizontal ? (count + widget.MaxAcross - 1) / widget.MaxAcross : widget.MaxAcross;
            (grid.Width, grid.Height) = widget.IsHorizontal ? (Extent.Content, Extent.Content) : (Extent.Full, Extent.Content);
            children.Render(shown, grid, new ChildFit(TakesWidth: !widget.IsHorizontal));
            bar.Render(State.Bar);
            barState = (ScrollBar.ScrollBarState)State.Bar.Current;
        }
    }
}
