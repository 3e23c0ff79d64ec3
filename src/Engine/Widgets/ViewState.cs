using Engine.Reactive;

namespace Engine.Widgets;

/// <summary>A state that a view shows.</summary>
public abstract class ViewState<TWidget> : WidgetState<TWidget>, IViewState where TWidget : Widget
{
    readonly Computed<WidgetSize> size;

    /// <summary>Makes a state. It is not in the tree yet.</summary>
    protected ViewState() => size = new Computed<WidgetSize>(StateLifetime, CalculateSize);

    /// <inheritdoc/>
    public abstract WidgetViewReference View { get; }

    /// <inheritdoc/>
    public sealed override IViewState Shown => this;

    /// <inheritdoc/>
    public sealed override WidgetSize Size => size.Value;

    /// <summary>Works out how large the view may become: usually as large as its file says.</summary>
    protected virtual WidgetSize CalculateSize() => Context.App.Views.SizeOf(View);

    /// <inheritdoc/>
    public virtual void Mounted(IView view) { }

    /// <inheritdoc/>
    public virtual void Unmounted(IView view) { }
}
