using Engine.Widgets.Routes;
using Game.UI.Routes;
using Game.UI.Widgets.Drops;
using Game.UI.Widgets.HubMenu;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    public static Task NewRootHubMenuBaseContainer(this NavigatorState navigator) =>
        NewRoot(navigator, "hub_menu_base_container", static () => new HubMenuBaseContainerWidget());

    /// Ends when the player has closed it.
    public static Task PushDropsMenu(this NavigatorState navigator, string dropGuid) =>
        Push(navigator, close => new DropsMenuWidget(dropGuid) { OnClose = close },
            static page => new FadeOverlayRoute(UiConstants.Views.BlackOverlay, new RouteSettings("drops_menu", ModalType.Fullscreen), page, 0.2f, 0.2f)).PopTask;
}
