/*
 * Has a state without a view and with the default size, which SizeInLines skips, so it adds no gap
 * either.
 */
namespace Engine.Widgets.Layout;

/// <summary>Shows nothing and takes no room.</summary>
public sealed class Empty : Widget
{
    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new EmptyState();

    sealed class EmptyState : ViewState<Empty>
    {
        public override WidgetViewReference View => WidgetViewReference.None;

        protected override WidgetSize CalculateSize() => default;
    }
}
