using Engine.Assets;
using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;

namespace Engine.Widgets.Routes;

/// <summary>Pushes and pops the pages of a navigator. Whatever is called takes effect when the frame comes to the interface.</summary>
public sealed class NavigatorState : ViewState<Navigator>, IBackTarget
{
    static readonly WidgetViewReference ViewReference = new(nameof(Navigator), static () => new Element().Add(new NavigatorView()));

    // The bottom one first. A popped one stays until its exit has ended.
    readonly List<Route> routes = [];
    readonly Signal changed = new();
    readonly ChildStates pages;

    internal NavigatorState() => pages = CreateChildren(BuildPages);

    /// <summary>The route whose page the player uses. Pages that leave don't count.</summary>
    public Route TopmostRoute
    {
        get
        {
            changed.Track();
            return routes.FindLast(static route => !route.IsLeaving)!;
        }
    }

    /// <summary>The number of routes. Pages that leave don't count.</summary>
    public int RouteCount
    {
        get
        {
            changed.Track();
            return routes.Count(static route => !route.IsLeaving);
        }
    }

    /// <inheritdoc/>
    public override WidgetViewReference View => ViewReference;

    internal IReadOnlyList<State> Pages => pages.Current;

    /// <summary>The nearest navigator around a place.</summary>
    public static NavigatorState Of(BuildContext context) =>
        context.Find<NavigatorState>() ?? throw new InvalidOperationException("There is no navigator around this widget");

    /// <summary>Puts a new page above the others.</summary>
    public Route Push(Route route)
    {
        route.Begin(this);
        routes.Add(route);
        changed.Invalidate();
        return route;
    }

    /// <summary>Puts a new page in the place of all others, which go at once.</summary>
    public Route NewRoot(Route route)
    {
        while (routes.Count > 0)
            Remove(routes[0]);
        return Push(route);
    }

    /// <summary>Puts the named route in the place of the topmost one.</summary>
    public Route ReplaceTop(string name)
    {
        var old = TopmostRoute;
        var route = Push(CreateRoute(name));
        Leave(old, null);
        return route;
    }

    /// <summary>Closes the topmost page. The last one stays.</summary>
    public void Pop(object? result = null) => Pop(TopmostRoute, result);

    /// <summary>Closes every page but the lowest.</summary>
    public void PopToBottom()
    {
        while (RouteCount > 1)
            Leave(TopmostRoute, null);
    }

    /// <summary>Has the topmost page answer the back key. False when the key is still free: only the last page lets it through.</summary>
    public bool HandleBack() => TopmostRoute.HandleBack() || RouteCount > 1;

    /// <inheritdoc/>
    protected override void InitState() => Push(CreateRoute(Widget.InitialRoute));

    /// <inheritdoc/>
    protected override void Dispose()
    {
        foreach (var route in routes)
            route.End();
    }

    internal void Pop(Route route, object? result)
    {
        if (route.IsLeaving || !routes.Contains(route))
            return;
        if (RouteCount > 1)
            Leave(route, result);
        else
            Log.Warning($"Route '{route.Key}' is the only one and can't be popped");
    }

    internal Route? Above(Route route)
    {
        changed.Track();
        var index = routes.IndexOf(route) + 1;
        return index > 0 && index < routes.Count ? routes[index] : null;
    }

    internal void Reject(Route route, Exception exception)
    {
        Log.Exception(exception, $"The page of route '{route.Key}' can't be built");
        route.Fail(exception);
        if (RouteCount > 1)
            Remove(route);
    }

    IEnumerable<Widget> BuildPages()
    {
        changed.Track();
        return routes.Select(static route => route.Page);
    }

    Route CreateRoute(string name) => Widget.Routes.TryGetValue(name, out var create)
        ? create()
        : throw new ArgumentException($"The navigator has no route '{name}'{Suggestion.For(name, Widget.Routes.Keys)}", nameof(name));

    void Leave(Route route, object? result)
    {
        route.Leave(result, () => Remove(route));
        changed.Invalidate();
    }

    void Remove(Route route)
    {
        routes.Remove(route);
        changed.Invalidate();
        route.End();
    }
}
