/*
 * Opens the main menu and the screens around a battle on the navigator. Each method builds a
 * widget, hands it the close callback it must call to leave, and wraps it in a route with a key.
 * The task returned decides what a caller waits for: PushTask for the opening, PopTask for the
 * closing.
 */
using Engine.Widgets.Routes;
using Game.UI.Routes;
using Game.UI.Widgets.Hud;
using Game.UI.Widgets.Missions;
using Game.UI.Widgets.Units;
using Velmora.DropSystem;
using Velmora.UI.Routes;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    /// <summary>
    /// Takes no close callback, unlike the others, since it becomes the root and isn't laid over
    /// another screen.
    /// </summary>
    public static Task NewRootMainMenu(this NavigatorState navigator) => NewRoot(navigator, "main_menu", static () => new MainMenuContainerWidget());

    public static Task PushPauseMenu(this NavigatorState navigator) =>
        PushPopup(navigator, "pause_menu", static close => new PauseMenuWidget { OnClose = close }).PushTask;

    /// <summary>Ends when the player has closed it.</summary>
    public static Task PushUnitIntro(this NavigatorState navigator, string spawnKey) =>
        Push(navigator, close => new UnitIntroWidget(spawnKey) { OnClose = close },
            static page => new FadeOverlayRoute(UiConstants.Views.TransparentOverlay, new RouteSettings("unit_intro", ModalType.Popup), page, 0.2f, 0.2f)).PopTask;

    public static Task PushMissionFailedScreenAndWait(this NavigatorState navigator) =>
        Push(navigator, static close => new MissionFailedScreenWidget { OnClose = close },
            static page => new FadeRoute(new RouteSettings("mission_failed_screen", ModalType.Popup), page, 0.2f, 0.15f)).PopTask;

    /// <summary>
    /// The caller goes on after the player has left the screen, so follow-up steps don't run
    /// beneath it.
    /// </summary>
    public static Task PushGameOverAndWait(this NavigatorState navigator, IReadOnlyCollection<Drop> drops, bool completed) =>
        Push(navigator, close => new MissionEndWidget { Drops = drops, Completed = completed, OnClose = close },
            static page => new FadeRoute(new RouteSettings("game_over", ModalType.Popup), page, 0.2f, 0)).PopTask;
}
