/*
 * Puts a handle, a content panel and a Sheet on one element at the lower edge. Activate lets the
 * sheet rise, and from then on Sheet alone sets the element's height, by drag or by glide. Once it
 * has sunk to 0, the sheet calls back through the state to the widget's onDismiss.
 */
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Drawing;

namespace Engine.Widgets.Layout;

/// <summary>A sheet at the lower edge that can be pulled up by its handle, and swiped away.</summary>
public sealed class DismissibleDialog(Widget child, Action onDismiss) : Widget
{
    /// <summary>How high the sheet stands until it is pulled up.</summary>
    public float CollapsedHeight { get; init; } = 300;

    Widget Child => child;

    Action OnDismiss => onDismiss;

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new DialogState();

    sealed class DialogState : ViewState<DismissibleDialog>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(DismissibleDialog), static () => new Element().Add(new DialogView()));

        public DialogState() => Child = CreateChild(() => Widget.Child);

        public override WidgetViewReference View => ViewReference;

        internal ChildState Child { get; }

        internal float CollapsedHeight => Widget.CollapsedHeight;

        internal void Dismiss() => Widget.OnDismiss();
    }

    sealed class DialogView : View<DialogState>
    {
        static readonly BoxStyle Handle = new() { Radius = 6, Fill = [Colour.White] };

        Sheet sheet = null!;
        ViewPanel panel = null!;

        protected override void OnAdded()
        {
            // The padding at the top keeps the strip of 60 units by which the sheet is held free
            // of content.
            var element = Element.Add(new Element { Anchor = new(0.5f, 0), Pivot = new(0.5f, 0), Padding = new Edges(0, Sheet.HandleHeight, 0, 0) });
            element.Add(new Element { Anchor = new(0.5f, 1), Position = new(0, Sheet.HandleHeight / 2), Width = 120, Height = 12, Box = Handle });
            panel = element.Add(new ViewPanel());
            // State is looked up when the sheet has gone, not when it is made here.
            sheet = element.Add(new Sheet(() => State.Dismiss()));
        }

        /// <summary>
        /// Rise also sets the height to 0 and clears the mark of a sheet that has gone, without
        /// which Update would do nothing. A CollapsedHeight that changes later has no effect until
        /// the next activation.
        /// </summary>
        protected override void Activate() => sheet.Rise(State.CollapsedHeight);

        protected override void Render() => panel.Render(State.Child);
    }
}
