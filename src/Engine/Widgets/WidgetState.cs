namespace Engine.Widgets;

/// <summary>A state that knows the type of its widget.</summary>
public abstract class WidgetState<TWidget> : State where TWidget : Widget
{
    private protected WidgetState() { }

    /// <summary>The widget that the last build has given. Whatever reads it runs again when the next one takes its place.</summary>
    protected TWidget Widget => (TWidget)CurrentWidget;

    /// <summary>Runs after the state has taken over another widget of the same type and key.</summary>
    protected virtual void DidUpdateWidget(TWidget old) { }

    private protected sealed override void OnWidgetReplaced(Widget old) => DidUpdateWidget((TWidget)old);
}
