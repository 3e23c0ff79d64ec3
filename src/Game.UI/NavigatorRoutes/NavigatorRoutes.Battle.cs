using Engine.Ecs;
using Engine.Widgets.Routes;
using Game.Domain.MainMenu;
using Game.UI.Widgets.Hud;
using Game.UI.Widgets.Missions;
using Velmora.DropSystem;
using Velmora.UI.Routes;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    /// The back key pauses here: the fight would go on behind the question whether to quit.
    public static Task NewRootMainMenu(this NavigatorState navigator) =>
        NewRoot(navigator, "main_menu", static () => new MainMenuContainerWidget(),
            onBack: static () => World.Default.Get<MainMenuStateModel>().IsPauseRequested = true);

    public static Task PushPauseMenu(this NavigatorState navigator)
    {
        var menu = new GlobalKey<PauseMenuState>();
        var route = PushPopup(navigator, "pause_menu", close => new PauseMenuWidget { Key = menu, OnClose = close });
        // Merely popped, the menu would leave the battle standing.
        route.BackAction = () => menu.CurrentState?.Close();
        return route.PushTask;
    }

    public static Task PushMissionFailedScreenAndWait(this NavigatorState navigator) =>
        Push(navigator, static close => new MissionFailedScreenWidget { OnClose = close },
            static page => new FadeRoute(new RouteSettings("mission_failed_screen", ModalType.Popup), page, 0.2f, 0.15f)).PopTask;

    public static Task PushGameOverAndWait(this NavigatorState navigator, IReadOnlyCollection<Drop> drops, bool completed) =>
        Push(navigator, close => new MissionEndWidget { Drops = drops, Completed = completed, OnClose = close },
            static page => new FadeRoute(new RouteSettings("game_over", ModalType.Popup), page, 0.2f, 0)).PopTask;
}
