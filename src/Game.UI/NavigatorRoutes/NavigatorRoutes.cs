using Engine.Widgets.Routes;
using Game.UI.Routes;
using Velmora.UI.Routes;

namespace Game.UI;

/// <summary>Every screen of the game and how it comes and goes. There is a file for each family of screens.</summary>
public static partial class NavigatorRoutes
{
    /// <summary>Builds a page whose own close button does what it is given.</summary>
    delegate Widget CloseablePage(Action close);

    /// <summary>Puts a page in the place of all others. Unless it has a use for the back key, that asks whether to quit.</summary>
    static Task NewRoot(NavigatorState navigator, string name, Func<Widget> buildPage) =>
        navigator.NewRoot(new Route(new RouteSettings(name, ModalType.Fullscreen), (_, _, _) => buildPage())).PushTask;

    /// <summary>Pushes a popup that springs up over the dimmed screen.</summary>
    static Route PushPopup(NavigatorState navigator, string name, CloseablePage buildPage) =>
        Push(navigator, buildPage, page => new ScaleOutOverlayRoute(UiConstants.Views.BlackOverlay, new RouteSettings(name, ModalType.Popup), page));

    /// <summary>Pushes a menu that fills the screen, over a blue ground.</summary>
    static Task PushScreen(NavigatorState navigator, string name, CloseablePage buildPage) =>
        Push(navigator, buildPage, page => new FadeOverlayRoute(UiConstants.Views.BlueOverlay, new RouteSettings(name, ModalType.Popup), page, 0.2f, 0.2f)).PushTask;

    /// <summary>The back key leaves the closing to the page: to its popup or screen frame, or to whatever state on it is <see cref="ICloseable"/>.</summary>
    static Route Push(NavigatorState navigator, CloseablePage buildPage, Func<PageBuilder, Route> createRoute)
    {
        Route route = null!;
        route = createRoute((_, _, _) => buildPage(() => route.Pop()));
        return navigator.Push(route);
    }
}
