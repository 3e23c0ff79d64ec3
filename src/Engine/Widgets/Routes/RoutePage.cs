namespace Engine.Widgets.Routes;

// The page of a route, wrapped in what moves it.
sealed class RoutePage : Widget
{
    internal RoutePage(Route route)
    {
        Route = route;
        Key = Key.Of(route);
    }

    internal Route Route { get; }

    protected internal override State CreateState(StateProvider states) => new RoutePageState();
}
