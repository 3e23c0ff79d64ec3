namespace Engine.Widgets.Routes;

sealed class RoutePageState : HigherOrderState<RoutePage>
{
    readonly ChildState page;

    public RoutePageState() => page = CreateChild(() => Route.BuildPage(Context));

    internal Route Route => Widget.Route;

    // A page that can't be built must not lie over the others as an empty one.
    protected override void InitState()
    {
        try
        {
            _ = page.Shown;
        }
        catch (Exception exception)
        {
            Route.Navigator.Reject(Route, exception);
        }
    }

    protected override Widget Build(BuildContext context) =>
        Route.HasFailed ? new Layout.Empty() : Route.BuildTransitions(context, new PageContent(Route, page));
}
