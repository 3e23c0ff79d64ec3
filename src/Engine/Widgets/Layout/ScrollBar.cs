/*
 * Passes the progress and view share of a Scroll on to a view that the widget's creator chooses.
 * Follow writes both atoms, and the view reads them through IScrollBarState.
 */
using Engine.Canvas;
using Engine.Reactive;

namespace Engine.Widgets.Layout;

// The bar that lies over a scrolling list.
sealed class ScrollBar(WidgetViewReference view) : Widget
{
    WidgetViewReference View => view;

    protected internal override State CreateState(StateProvider states) => new ScrollBarState();

    internal sealed class ScrollBarState : ViewState<ScrollBar>, IScrollBarState
    {
        readonly Atom<float> position = new(0);
        /// <summary>
        /// Until the first Follow there is nothing to scroll.
        /// </summary>
        readonly Atom<float> viewShare = new(1);

        public override WidgetViewReference View => Widget.View;

        public float Position => position.Value;

        public float ViewShare => viewShare.Value;

        internal void Follow(Scroll scroll) => (position.Value, viewShare.Value) = (scroll.Progress, scroll.ViewShare);
    }
}
