using Engine.Widgets.Routes;
using Velmora.UI.Routes;

namespace Game.UI;

/// Every screen of the game and how it comes and goes. There is a file for each family of screens.
public static partial class NavigatorRoutes
{
    /// Builds a page whose own close button does what it is given.
    delegate Widget CloseablePage(Action close);

    /// Puts a page in the place of all others. Unless it has a use for the back key, that asks whether to quit.
    static Task NewRoot(NavigatorState navigator, string name, Func<Widget> buildPage, Action? onBack = null) =>
        navigator.NewRoot(new Route(new RouteSettings(name, ModalType.Fullscreen), (_, _, _) => buildPage()) { BackAction = onBack }).PushTask;

    /// Pushes a popup that springs up over the dimmed screen.
    static Route PushPopup(NavigatorState navigator, string name, CloseablePage buildPage) =>
        Push(navigator, buildPage, page => new ScaleOutOverlayRoute(UiConstants.Views.BlackOverlay, new RouteSettings(name, ModalType.Popup), page));

    /// Pushes a page that the back key closes just as its own close button does.
    static Route Push(NavigatorState navigator, CloseablePage buildPage, Func<PageBuilder, Route> createRoute)
    {
        Route route = null!;
        route = createRoute((_, _, _) => buildPage(() => route.Pop()));
        route.PopOnBack();
        return navigator.Push(route);
    }
}
