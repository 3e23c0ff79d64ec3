namespace Engine.Widgets.Routes;

/// <summary>Shows pages, one above the other. Routes can be reached by name; each use of a name makes a new route.</summary>
public sealed class Navigator : Widget
{
    /// <summary>A navigator that begins with one of its named routes.</summary>
    public Navigator(GlobalKey<NavigatorState>? key, string initialRoute, IReadOnlyDictionary<string, Func<Route>> routes)
    {
        Key = key;
        InitialRoute = initialRoute;
        Routes = routes;
    }

    internal string InitialRoute { get; }

    internal IReadOnlyDictionary<string, Func<Route>> Routes { get; }

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new NavigatorState();
}
