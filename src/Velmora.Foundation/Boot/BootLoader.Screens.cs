using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Velmora.Cheats;
using Velmora.Dialogs;

namespace Velmora.Boot;

// The two navigators: the system's lies around the one with the game's screens.
public sealed partial class BootLoader
{
    App? application;

    void StartWidgets()
    {
        var panel = host.Canvas.Column.Add(new ViewPanel());
        WidgetApp.Run(Lifetime, states, panel, _ => BuildSystemNavigator(), host.Assets);
    }

    // Only now are the states of the game's widgets known.
    void StartOverlays()
    {
        if (Overlay is { } overlay)
            WidgetApp.Run(Lifetime, states, host.Canvas.Column.Add(new ViewPanel()), _ => overlay, host.Assets);
        if (DebugConsole.IsEnabled)
            new DebugConsoleUI(DebugConsole).AddButton(host.Canvas, host.Assets);
    }

    void CreateApp()
    {
        application = App.Current = new App(GetPlatformWithVerify(), rootNavigator, systemNavigator);
        var known = application.GetNavigator(AppNavigatorType.Root).TopmostRoute;
        Reaction.OnChange(Lifetime, () => rootNavigator.CurrentState?.TopmostRoute, route =>
        {
            if (route != null && route != known)
                OnNavigatorRouteChanged(route);
            known = route;
        });
    }

    string GetPlatformWithVerify() => Platforms switch
    {
        [var platform] => platform,
        [] => throw new InvalidOperationException("Boot failed: no platform define found"),
        _ => throw new InvalidOperationException(
            $"""
            Boot failed: multiple platform defines found: {string.Join(", ", Platforms)}
            Remove all platform specific defines from ScriptingDefineSymbols
            If you catch this exception, also check that there are no unnecessary defines like BOOTLOADER_ENABLE_DEBUG_LOGS, USER_DATA_SHOW_SELECTOR_UI and so on
            """),
    };

    Navigator BuildSystemNavigator() => new(systemNavigator, "system", new Dictionary<string, Func<Route>>
    {
        ["system"] = () => new Route(
            new RouteSettings("system", ModalType.Fullscreen),
            (_, _, _) => new Navigator(rootNavigator, "empty", new Dictionary<string, Func<Route>> { ["empty"] = BuildLoaderRoute })),
    });

    static Route BuildLoaderRoute() => new(new RouteSettings("loader", ModalType.Fullscreen), static (_, _, _) => new Empty());

    static void OnNavigatorRouteChanged(Route route)
    {
        App.Current.FlowContext.RequestAppUpdateFlow();
        Log.Info($"Route changed: {route.Key}");
        CoreAnalytics.ReportEvent("route", new Dictionary<string, object?> { ["route"] = route.Key });
    }

    // The topmost thing that can be closed answers the back key; the last screen asks whether to quit.
    void HandleBackButtonClick()
    {
        if (DialogManager.HandleBack() || application == null || Failure != null)
            return;
        if (application.GetNavigator(AppNavigatorType.System).HandleBack())
            return;
        // The question would hold up the start, behind the preloader.
        if (UpdateCount > 0 && application.IsFlowHandlerExist<AppQuitFlow>())
            application.InitiateFlow(new AppQuitFlow(), checkSingle: true).Forget();
    }
}
