using Engine.Canvas;

namespace Engine.Widgets.Layout;

/// <summary>Puts its children in front of each other, the last one foremost, and leaves it to their views where they stand.</summary>
public sealed class UnpositionedStack(params IEnumerable<Widget> children) : ParentWidget(children)
{
    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new StackState();

    sealed class StackState : ParentState<UnpositionedStack>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(UnpositionedStack), static () => new Element().Add(new StackView()));

        public override WidgetViewReference View => ViewReference;
    }

    sealed class StackView : View<StackState>
    {
        readonly ChildPanels children = new();

        protected override void Render() => children.Render(State.Children, Element, new ChildFit(PlacesItself: true));
    }
}
