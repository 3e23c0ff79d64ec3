using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;

namespace Engine.Widgets;

/// <summary>A place for the view of another state, whichever view that state names.</summary>
public class ViewPanel : Element, IViewTreeElement
{
    readonly ViewRenderScope scope = new();
    readonly Computed<IView?> shown;
    IState? source;
    bool isLinked;
    IView? view;
    IViewState? state;
    WidgetViewReference reference = WidgetViewReference.None;
    ViewStock? stock;
    WidgetSize size;

    /// <summary>An empty place.</summary>
    public ViewPanel() => shown = new Computed<IView?>(Lifetime.Eternal, Refresh);

    /// <summary>Where a view stands that is narrower than the panel.</summary>
    public Alignment Align { get; set => SetInside(ref field, value); } = Alignment.Centre;

    /// <summary>Where a view stands that is lower than the panel.</summary>
    public Alignment VerticalAlign { get; set => SetInside(ref field, value); } = Alignment.Centre;

    // The element of the view that stands here, or nothing.
    private protected Element? Content => view?.Element;

    // Whether the view takes all the width or height that it can get.
    private protected bool FillsWidth => float.IsPositiveInfinity(size.MaxWidth) && Content is { Width.Share: > 0 };

    private protected bool FillsHeight => float.IsPositiveInfinity(size.MaxHeight) && Content is { Height.Share: > 0 };

    /// <summary>Shows a state here, or brings it up to date. With a link the view that renders the panel also renders again when another view stands here.</summary>
    public void Render(IState state, bool link = false)
    {
        ViewRenderScope.Link(this);
        if (source != state || isLinked != link)
        {
            (source, isLinked) = (state, link);
            shown.Invalidate();
        }
        _ = shown.Value;
    }

    internal bool Shows(IState state) => source == state;

    // Keeps showing what is there, without bringing it up to date.
    internal void Rest() => ViewRenderScope.Link(this);

    internal void Unmount()
    {
        shown.Deactivate();
        (source, state) = (null, null);
        view?.ResetSource();
    }

    // Leaves the panel empty; the view may serve another one.
    internal void Vacate()
    {
        Unmount();
        PutAway();
    }

    internal void Dismiss()
    {
        Vacate();
        Destroy();
    }

    void IViewTreeElement.Unmount() => Unmount();

    /// <inheritdoc/>
    protected override Vector2 MeasureContent(Vector2 room) => Content == null ? Vector2.Zero : size.Limit(MeasureChild(Content, room));

    /// <inheritdoc/>
    protected override void ArrangeChildren(Rect inside)
    {
        if (Content == null)
            return;
        var extent = MeasureContent(inside.Size);
        var left = inside.Left + Align.Of(inside.Width - extent.X);
        var top = inside.Top - VerticalAlign.Of(inside.Height - extent.Y);
        Content.Arrange(new Rect(left, top - extent.Y, extent.X, extent.Y));
    }

    // Runs when another view may stand here, or its size may have changed.
    private protected virtual void OnContentChanged() { }

    IView? Refresh()
    {
        using var _ = scope.Enter();
        try
        {
            Show(source!.Shown);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{this} can't show what it was given");
            PutAway();
        }
        OnContentChanged();
        return isLinked ? view : null;
    }

    void Show(IViewState state)
    {
        if (state.View != reference || view is { IsDestroyed: true })
        {
            PutAway();
            Take(state.View, state.Context.App.Views);
        }
        else if (state != this.state)
            TakeTouchAway();
        this.state = state;
        view?.SetSource(state, link: true);
        SetInside(ref size, state.Size);
    }

    // A finger that pressed one state must not click the next one.
    void TakeTouchAway()
    {
        var wasInteractable = IsInteractable;
        IsInteractable = false;
        IsInteractable = wasInteractable;
    }

    void Take(WidgetViewReference wanted, ViewStock from)
    {
        view = from.Take(wanted);
        (reference, stock) = (wanted, from);
        if (view != null)
            Add(view.Element);
    }

    void PutAway()
    {
        if (view is { IsDestroyed: false })
            stock!.Return(reference, view);
        (view, reference) = (null, WidgetViewReference.None);
    }
}
