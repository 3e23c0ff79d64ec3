using Engine.Hosting;
using Game.Domain.MainMenu;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// <summary>Pauses the battle, also by itself: the squad must not fall while the player is in another program.</summary>
public sealed class MainMenuPauseButtonWidget : StatefulWidget;

sealed class MainMenuPauseButtonState : ViewState<MainMenuPauseButtonWidget>, IMainMenuPauseButtonState
{
    [Inject] readonly MainMenuStateModel mainMenu;
    [Inject] readonly GameHost host;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.PauseBtn;

    public void Pause() => mainMenu.RequestPause();

    protected override void InitState()
    {
        host.Lifecycle.FocusLost += Pause;
        StateLifetime.Register(() => host.Lifecycle.FocusLost -= Pause);
        if (host.Lifecycle.IsAway)
            Pause();
    }
}
