using Engine.Canvas;

namespace Engine.Widgets;

// The panel of one child in a layout. Its size follows the child's.
sealed class ChildPanel : ViewPanel
{
    internal ChildFit Fit
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            OnContentChanged();
        }
    }

    protected override void ArrangeChildren(Rect inside)
    {
        if (Fit.PlacesItself)
            Content?.Hang(inside);
        else
            base.ArrangeChildren(inside);
    }

    private protected override void OnContentChanged()
    {
        IsShown = Content != null;
        Width = Fit.PlacesItself || Fit.TakesWidth && FillsWidth ? Extent.Full : Extent.Content;
        Height = Fit.PlacesItself || Fit.TakesHeight && FillsHeight ? Extent.Full : Extent.Content;
        Grow = Fit.TakesRest && (Fit.TakesWidth ? FillsHeight : FillsWidth) ? 1 : 0;
    }
}
