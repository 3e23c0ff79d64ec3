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

    private protected override void OnContentChanged()
    {
        IsShown = Content != null;
        Width = Fit.TakesWidth && FillsWidth ? Extent.Full : Extent.Content;
        Height = Fit.TakesHeight && FillsHeight ? Extent.Full : Extent.Content;
        Grow = Fit.TakesRest && (Fit.TakesWidth ? FillsHeight : FillsWidth) ? 1 : 0;
    }
}
