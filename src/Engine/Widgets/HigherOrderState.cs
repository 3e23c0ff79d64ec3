namespace Engine.Widgets;

/// <summary>A state without a view of its own: it builds another widget, and that one is seen.</summary>
public abstract class HigherOrderState<TWidget> : WidgetState<TWidget> where TWidget : Widget
{
    readonly ChildState built;

    /// <summary>Makes a state. It is not in the tree yet.</summary>
    protected HigherOrderState() => built = CreateChild(() => Build(Context));

    /// <inheritdoc/>
    public sealed override IViewState Shown => built.Shown;

    /// <inheritdoc/>
    public sealed override WidgetSize Size => built.Size;

    /// <summary>Describes what is seen. It runs again after something changed that it read.</summary>
    protected abstract Widget Build(BuildContext context);
}
