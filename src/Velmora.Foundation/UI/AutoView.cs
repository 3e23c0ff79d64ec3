using Engine.Hosting;
using Engine.Reactive;
using Engine.ViewBinding;
using Engine.Widgets;

namespace Velmora.UI;

/// <summary>The class of a view file whose variables and events are declared in code.</summary>
public abstract class AutoView : ViewContext
{
    readonly LifetimeController viewLifetimeController = Lifetime.Eternal.CreateNested();
    bool isSetUp;

    /// <summary>Whether the view shows a state.</summary>
    public abstract bool HasState { get; }

    /// <summary>Lasts as long as the view's element, whichever states it shows meanwhile.</summary>
    protected Lifetime ViewLifetime => viewLifetimeController.Lifetime;

    /// <summary>Has a variable read anew, also one that is read only once for each state.</summary>
    public abstract void ForceSyncVariable(ViewVariable variable);

    /// <summary>Shows the view without a state: its variables have the values of a sample, the others their preview values.</summary>
    public void ShowPreview(ViewSample? sample = null)
    {
        SetUpBindings();
        sample?.Fill(this);
        ActivateListeners();
        LinkBindings();
    }

    /// <inheritdoc/>
    protected override void OnDestroyed() => viewLifetimeController.Dispose();

    private protected void SetUpBindings()
    {
        if (isSetUp)
            return;
        isSetUp = true;
        using var _ = Untracked.Scope();
        foreach (var binding in Listeners)
            binding.Setup(ViewLifetime);
    }

    private protected void LinkBindings()
    {
        foreach (var binding in Listeners)
            binding.LinkToRender();
    }

    private protected void ActivateListeners()
    {
        foreach (var binding in Listeners)
            (binding as IAutoViewListener)?.Activate();
    }

    private protected void DeactivateListeners()
    {
        foreach (var binding in Listeners)
            (binding as IAutoViewListener)?.Deactivate();
    }
}

/// <summary>A view that shows the state of a widget. Its variables are read from the state, and its events go there.</summary>
/// <remarks>
/// <code><![CDATA[
/// public sealed class ItemView : AutoView<IItemState>
/// {
///     protected override AutoViewVariableBinding[] Variables =>
///     [
///         this.Variable("lvl", () => State.Level, 12),
///         this.Variable("rarity", () => State.Rarity, Rarity.Epic),
///     ];
///
///     protected override AutoViewEventBinding[] Events => [this.Event("select", () => State.Select())];
/// }
/// ]]></code>
/// </remarks>
public abstract class AutoView<TState> : AutoView, IView, IViewTreeElement where TState : class
{
    readonly ViewRenderScope renderScope = new();
    readonly Computed<bool> rendered;
    AutoViewVariableBinding[]? variableBindings;
    AutoViewEventBinding[]? eventBindings;
    IViewState? source;

    /// <summary>Makes a view that shows nothing yet.</summary>
    protected AutoView() => rendered = new Computed<bool>(ViewLifetime, RenderInScope);

    /// <inheritdoc/>
    public bool IsDestroyed => Element.IsDestroyed;

    /// <inheritdoc/>
    public sealed override bool HasState => source != null;

    /// <inheritdoc/>
    public sealed override int VariablesCount => VariableBindings.Length;

    /// <inheritdoc/>
    public sealed override int EventCount => EventBindings.Length;

    /// <summary>The state that is shown.</summary>
    protected TState State { get; private set; } = null!;

    /// <summary>What view files can show. It is asked once for each view object.</summary>
    protected virtual AutoViewVariableBinding[] Variables => [];

    /// <summary>What view files can raise. It is asked once for each view object.</summary>
    protected virtual AutoViewEventBinding[] Events => [];

    AutoViewVariableBinding[] VariableBindings => variableBindings ??= Variables;

    AutoViewEventBinding[] EventBindings => eventBindings ??= Events;

    /// <inheritdoc/>
    public sealed override ViewVariable GetVariable(int index) => VariableBindings[index].Variable;

    /// <inheritdoc/>
    public sealed override ViewEventBase GetEvent(int index) => EventBindings[index].Event;

    /// <inheritdoc/>
    public sealed override void ForceSyncVariable(ViewVariable variable)
    {
        foreach (var binding in VariableBindings)
            if (binding.Variable == variable)
                binding.ForceSync();
    }

    /// <summary>Shows a state, or brings the view up to date if it shows it already.</summary>
    public void Render(IState state, bool link = false) => SetSource(state.Shown, link);

    /// <inheritdoc/>
    public void SetSource(IViewState state, bool link)
    {
        SetUpBindings();
        ViewRenderScope.Link(this);
        if (state == source)
            _ = rendered.Value;
        else if (state is TState next)
            TurnTo(state, next);
        else
            Log.Error($"Wrong model type at '{GetType().Name}': expected={typeof(TState).Name}, actual={state.GetType().Name}");
    }

    /// <inheritdoc/>
    public void ResetSource()
    {
        rendered.Deactivate();
        Leave();
        renderScope.UnmountChildren();
    }

    void IViewTreeElement.Unmount() => ResetSource();

    /// <summary>Runs when the view begins to show a state. Overrides call the base first.</summary>
    protected virtual void Activate()
    {
        foreach (var binding in VariableBindings)
            binding.Bind();
        foreach (var binding in EventBindings)
            binding.Bind();
        ActivateListeners();
    }

    /// <summary>Runs when the view stops showing a state. Overrides call the base first.</summary>
    protected virtual void Deactivate()
    {
        DeactivateListeners();
        foreach (var binding in EventBindings)
            binding.Unbind();
        foreach (var binding in VariableBindings)
            binding.Unbind();
    }

    /// <summary>Brings the view in line with the state. It runs again after something changed that it read. Overrides call the base first, then render their children.</summary>
    protected virtual void Render() => LinkBindings();

    void TurnTo(IViewState next, TState state)
    {
        Leave();
        (source, State) = (next, state);
        Try(static view => view.Activate());
        rendered.Invalidate();
        _ = rendered.Value;
        Try(static view => view.source?.Mounted(view));
    }

    void Leave()
    {
        if (source == null)
            return;
        Try(static view => view.source!.Unmounted(view));
        Try(static view => view.Deactivate());
        (source, State) = (null, null!);
    }

    bool RenderInScope()
    {
        using var _ = renderScope.Enter();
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

    // One fault must not leave the view between two states.
    void Try(Action<AutoView<TState>> step)
    {
        using var _ = Untracked.Scope();
        try
        {
            step(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{GetType().Name} failed to take or leave a state");
        }
    }
}
