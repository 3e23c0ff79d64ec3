using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Drawing;

namespace Engine.Widgets.Layout;

/// <summary>A box of a fixed size, or as large as it can be, with one child or none.</summary>
public class Container(Widget? child = null) : Widget
{
    /// <summary>Its width, or as much as it can get.</summary>
    public float? Width { get; init; }

    /// <summary>Its height, or as much as it can get.</summary>
    public float? Height { get; init; }

    /// <summary>How it looks. Without a box and a colour it can't be seen.</summary>
    public BoxStyle? Box { get; init; }

    /// <summary>Fills it, or colours its box.</summary>
    public Colour? Colour { get; init; }

    /// <summary>Where a child stands that is narrower.</summary>
    public Alignment Align { get; init; } = Alignment.Centre;

    /// <summary>Where a child stands that is lower.</summary>
    public Alignment VerticalAlign { get; init; } = Alignment.Centre;

    Widget? Child => child;

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new ContainerState();

    sealed class ContainerState : ViewState<Container>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(Container), static () => new Element().Add(new ContainerView()));

        public ContainerState() => Child = CreateChild(() => Widget.Child);

        public override WidgetViewReference View => ViewReference;

        internal Container Arguments => Widget;

        internal ChildState Child { get; }

        protected override WidgetSize CalculateSize() => new(
            Widget.Width ?? 0, Widget.Width ?? float.PositiveInfinity, Widget.Height ?? 0, Widget.Height ?? float.PositiveInfinity);
    }

    sealed class ContainerView : View<ContainerState>
    {
        static readonly BoxStyle Plain = new() { Radius = 0, Fill = [Drawing.Colour.White] };

        ViewPanel panel = null!;

        protected override void OnAdded() => panel = Element.Add(new ViewPanel());

        protected override void Render()
        {
            var widget = State.Arguments;
            Element.Box = widget.Box ?? (widget.Colour == null ? null : Plain);
            Element.Tint = widget.Colour ?? Drawing.Colour.White;
            (panel.Align, panel.VerticalAlign) = (widget.Align, widget.VerticalAlign);
            panel.Render(State.Child);
        }
    }
}
