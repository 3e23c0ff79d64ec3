using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;

namespace Engine.Widgets;

/// <summary>A view that code makes: it sets its elements by hand.</summary>
public abstract class View<TState> : ElementBehaviour, IView, IViewTreeElement where TState : class
{
    readonly ViewRenderScope scope = new();
    readonly Computed<bool> rendered;
    IViewState? source;

    /// <summary>Makes a view that shows nothing yet.</summary>
    protected View() => rendered = new Computed<bool>(Lifetime.Eternal, RenderInScope);

    /// <inheritdoc/>
    public bool IsDestroyed => Element.IsDestroyed;

    /// <summary>The state that is shown.</summary>
    protected TState State { get; private set; } = null!;

    /// <inheritdoc/>
    public void SetSource(IViewState state, bool link)
    {
        ViewRenderScope.Link(this);
        var isNew = source != state;
        if (isNew)
        {
            Leave();
            (source, State) = (state, (TState)state);
            using (Untracked.Scope())
                Activate();
            rendered.Invalidate();
        }
        _ = rendered.Value;
        if (isNew)
            using (Untracked.Scope())
                state.Mounted(this);
    }

    /// <inheritdoc/>
    public void ResetSource()
    {
        rendered.Deactivate();
        Leave();
        scope.UnmountChildren();
    }

    void IViewTreeElement.Unmount() => ResetSource();

    /// <summary>Runs when the view begins to show a state. It may have shown another one before.</summary>
    protected virtual void Activate() { }

    /// <summary>Brings the elements in line with the state. It runs again after something changed that it read.</summary>
    protected abstract void Render();

    void Leave()
    {
        if (source is not { } state)
            return;
        (source, State) = (null, null!);
        using (Untracked.Scope())
            state.Unmounted(this);
    }

    bool RenderInScope()
    {
        using var _ = scope.Enter();
        try
        {
            Render();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{GetType().Name} failed to render");
        }
        return true;
    }
}
