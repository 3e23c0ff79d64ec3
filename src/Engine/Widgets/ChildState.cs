/*
 * Keeps one child state in step with the widget that a build function returns. Reads go through
 * one computed value: its Rebuild calls the function, and Follow hands the widget to the present
 * state or replaces that state.
 */
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets.Layout;

namespace Engine.Widgets;

/// <summary>A place for one child. The state in it can become another one.</summary>
public sealed class ChildState : IState
{
    readonly State parent;
    readonly Func<Widget?> build;
    readonly Computed<State> current;
    State? state;

    internal ChildState(State parent, Func<Widget?> build)
    {
        this.parent = parent;
        this.build = build;
        current = new Computed<State>(parent.StateLifetime, Rebuild);
    }

    /// <summary>The child's state now.</summary>
    public State Current => current.Value;

    /// <inheritdoc/>
    public IViewState Shown => Current.Shown;

    /// <inheritdoc/>
    public WidgetSize Size => Current.Size;

    State Rebuild()
    {
        try
        {
            return state = Follow(build() ?? new Empty());
        }
        catch (Exception exception) when (state != null)
        {
            // Only reached with an earlier state to keep; an exception in the first build goes to
            // the reader.
            Log.Exception(exception, $"{parent.GetType().Name} can't build its child, which stays as it was");
            return state;
        }
    }

    State Follow(Widget widget)
    {
        if (state != null && state.CanTake(widget))
        {
            state.Take(widget);
            return state;
        }
        // Created before the old state is dropped, so if this throws, Rebuild can still return the
        // old one.
        var next = State.Create(widget, parent.Context);
        if (state != null)
            parent.Context.App.Drop(state);
        return next;
    }
}
