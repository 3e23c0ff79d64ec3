/*
 * Lays its children over each other in one element, which ChildPanels fills from the state's
 * children at each render. The stack's own size comes from the children's sizes, bound by bound.
 */
using Engine.Canvas;

namespace Engine.Widgets.Layout;

/// <summary>Puts its children in front of each other, the last one foremost, each in the middle.</summary>
public sealed class StackWidget(params IEnumerable<Widget> children) : ParentWidget(children)
{
    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new StackState();

    sealed class StackState : ParentState<StackWidget>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(StackWidget), static () => new Element().Add(new StackView()));

        public override WidgetViewReference View => ViewReference;

        /// <summary>
        /// Each bound is the greatest among the children, whichever child it comes from. Widths of
        /// 40 to 200 and 100 to 120 give 100 to 200. One child without an upper limit makes the
        /// stack unlimited that way, and without children the size stays default.
        /// </summary>
        protected override WidgetSize CalculateSize()
        {
            var size = default(WidgetSize);
            foreach (var child in Children)
                size = new WidgetSize(
                    MathF.Max(size.MinWidth, child.Size.MinWidth), MathF.Max(size.MaxWidth, child.Size.MaxWidth),
                    MathF.Max(size.MinHeight, child.Size.MinHeight), MathF.Max(size.MaxHeight, child.Size.MaxHeight));
            return size;
        }
    }

    sealed class StackView : View<StackState>
    {
        readonly ChildPanels children = new();

        protected override void Render() => children.Render(State.Children, Element, new ChildFit(TakesWidth: true, TakesHeight: true));
    }
}
