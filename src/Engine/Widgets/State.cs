using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets.Routes;

namespace Engine.Widgets;

/// <summary>The living part of a widget. It outlasts the widget: when the next build has one of the same type and key, the state takes it over.</summary>
public abstract class State : IState
{
    // Lifetime around a state that is being made, so that its constructor can already bind values to its own.
    static Lifetime birthplace = Lifetime.Eternal;

    readonly LifetimeController life = birthplace.CreateNested();
    readonly Signal widgetReplaced = new();
    Widget widget = null!;
    WidgetApp app = null!;

    private protected State() { }

    /// <summary>Ends with the state. Values and subscriptions of the state are bound to it.</summary>
    public Lifetime StateLifetime => life.Lifetime;

    /// <summary>Where the state stands in the tree.</summary>
    public BuildContext Context => new(app, this);

    /// <inheritdoc/>
    public abstract IViewState Shown { get; }

    /// <inheritdoc/>
    public abstract WidgetSize Size { get; }

    internal State? Parent { get; private set; }

    // Whatever reads the widget runs again when the next one takes its place.
    private protected Widget CurrentWidget
    {
        get
        {
            widgetReplaced.Track();
            return widget;
        }
    }

    /// <summary>Runs once, when the state begins to live. Injected fields are filled by now.</summary>
    protected virtual void InitState() { }

    /// <summary>Runs once, when the state ends. Its children and subscriptions have ended; its values can still be read.</summary>
    protected virtual void Dispose() { }

    /// <summary>Declares a child. It is made when it is first read, and built again after something changed that the builder read. No widget is an empty one.</summary>
    protected ChildState CreateChild(Func<Widget?> build) => new(this, build);

    /// <summary>Declares a list of children. They are made when they are first read, and the list is built again after something changed that the builder read.</summary>
    protected ChildStates CreateChildren(Func<IEnumerable<Widget>> build) => new(this, build);

    private protected abstract void OnWidgetReplaced(Widget old);

    // Makes the state of a widget at a place in the tree.
    internal static State Create(Widget widget, BuildContext place)
    {
        using var _ = Untracked.Scope(); // what a new state reads is no reason to build its parent again
        var outer = birthplace;
        birthplace = place.State?.StateLifetime ?? place.App.Lifetime;
        State state;
        try
        {
            state = widget.CreateState(place.App.States);
        }
        finally
        {
            birthplace = outer;
        }
        state.Begin(widget, place);
        return state;
    }

    internal bool CanTake(Widget next) => next.CanReplace(widget);

    internal void Take(Widget next)
    {
        if (next == widget)
            return;
        var old = widget;
        widget = next;
        widgetReplaced.Invalidate();
        using var _ = Untracked.Scope();
        try
        {
            OnWidgetReplaced(old);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{GetType().Name} failed to follow its next widget"); // its siblings still get theirs
        }
    }

    internal void End() => life.Dispose();

    void Begin(Widget widget, BuildContext place)
    {
        (this.widget, app, Parent) = (widget, place.App, place.State);
        StateLifetime.Register(Dispose);
        try
        {
            if (widget.Key is { } key)
            {
                key.Add(this);
                StateLifetime.Register(() => key.Remove(this));
            }
            if (this is IBackTarget target)
                Context.Find<RoutePageState>()?.Route.AddBackTarget(StateLifetime, target);
            InitState();
            _ = Shown; // a state whose widgets can't be built is of no use
        }
        catch
        {
            End();
            throw;
        }
    }
}
