using Engine.Widgets.Routes;
using Game.UI.Routes;
using Velmora.UI.Routes;

namespace Game.UI;

/// Every screen of the game and how it comes and goes. There is a file for each family of screens.
public static partial class NavigatorRoutes
{
    /// Builds a page whose own close button does what it is given.
    delegate Widget CloseablePage(Action close);

    /// Puts a page in the place of all others. Unless it has a use for the back key, that asks whether to quit.
    static Task NewRoot(NavigatorState navigator, string name, Func<Widget> buildPage) =>
        navigator.NewRoot(new Route(new RouteSettings(name, ModalType.Fullscreen), (_, _, _) => buildPage())).PushTask;

    /// Pushes a popup that springs up over the dimmed screen.
    static Route PushPopup(NavigatorState navigator, string name, CloseablePage buildPage) =>
        Push(navigator, buildPage, page => new ScaleOutOverlayRoute(UiConstants.Views.BlackOverlay, new RouteSettings(name, ModalType.Popup), page));

    /// Pushes a menu that fills the screen, over a blue ground.
    static Task PushScreen(NavigatorState navigator, string name, CloseablePage buildPage) =>
        Push(navigator, buildPage, page => new FadeOverlayRoute(UiConstants.Views.BlueOverlay, new RouteSettings(name, ModalType.Popup), page, 0.2f, 0.2f)).PushTask;

    /// The back key leaves the closing to the page: to its popup or screen frame, or to whatever state on it is <see cref="ICloseable"/>.
    static Route Push(NavigatorState navigator, CloseablePage buildPage, Func<PageBuilder, Route> createRoute)
    {
        Route route = null!;
        route = createRoute((_, _, _) => buildPage(() => route.Pop()));
        return navigator.Push(route);
    }
}
