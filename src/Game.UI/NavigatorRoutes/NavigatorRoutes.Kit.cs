/*
 * Opens the pages that any part of the game may need: empty and loading roots, settings, tutorials
 * and alerts. Most go through the shared helpers, which supply a close action; Alert builds its
 * route by hand, because it waits for an answer and not just for the closing. In the tutorial
 * pointer, close is combined with onPressMarked in that order, so the route is popped before the
 * caller's action runs; without that action a press on the marked place has no handler.
 */
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.UI.Widgets.Alerts;
using Game.UI.Widgets.Popups;
using Game.UI.Widgets.Screens;
using Game.UI.Widgets.Settings;
using Game.UI.Widgets.Tutorials;
using Velmora.UI.Routes;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    /// <summary>
    /// Replaces whatever is shown with a page that has nothing on it.
    /// </summary>
    public static Task NewRootEmpty(this NavigatorState navigator) => NewRoot(navigator, "empty", static () => new Empty());

    public static Task NewRootLoadingScreen(this NavigatorState navigator) => NewRoot(navigator, "location_load", static () => new LoadingScreenWidget());

    /// <summary>
    /// The lambda captures nothing and can be static; the settings widget needs only the close
    /// action.
    /// </summary>
    public static Task PushSettingsMenu(this NavigatorState navigator) =>
        PushPopup(navigator, "settings_menu", static close => new HubMenuSettingsWidget { OnClose = close }).PushTask;

    /// <summary>Ends when the player has closed it.</summary>
    public static Task PushTutorialPopup(this NavigatorState navigator, string tutorialKey, bool withTransition) =>
        PushPopup(navigator, "tutorial_popup", close => new PopupWidget("POPUP_TUTORIAL")
        {
            Content = new TutorialPopupWidget(tutorialKey) { WithTransition = withTransition, OnClose = close },
        }).PopTask;

    /// <summary>Ends with the player's tap, or, if onPressMarked is given, as soon as the marked place is pressed.</summary>
    public static Task PushTutorialPointer(
        this NavigatorState navigator, string tutorialKey, bool showMessageAtHeader, bool showMessageAtFooter, Action? onPressMarked = null) =>
        Push(navigator,
            close => new TutorialWidget(tutorialKey)
            {
                ShowMessageAtHeader = showMessageAtHeader,
                ShowMessageAtFooter = showMessageAtFooter,
                OnTap = close,
                OnPressMarked = onPressMarked == null ? null : close + onPressMarked,
            },
            page => new FadeRoute(new RouteSettings("tutorial_" + tutorialKey, ModalType.Popup), page, 0.5f, 0.05f)).PopTask;

    /// <summary>Asks the player. The back key answers no, if the dialog may be closed at all.</summary>
    public static Task<bool> Alert(this NavigatorState navigator, AlertDialogWidget dialog)
    {
        // The title becomes part of the route name: a dialog titled QUIT is pushed as alert_QUIT.
        var settings = new RouteSettings("alert_" + dialog.Title, ModalType.Popup);
        // The dialog comes ready-made from the caller, so the builder returns that same instance
        // each time and passes it no close action.
        var route = new ScaleOutOverlayRoute(UiConstants.Views.BlackOverlay, settings, (_, _, _) => dialog);
        // The bool is the result the route ends with, so the caller goes on only once there is an
        // answer.
        return navigator.Push(route).WaitForResult<bool>();
    }
}
