using Engine.Ecs;
using Engine.Widgets;
using Game.UI.Flows.Battle;
using Game.UI.Views.Hud;
using Velmora;

namespace Game.UI.Widgets.Hud;

public sealed class MainMenuPauseButtonWidget : StatefulWidget;

sealed class MainMenuPauseButtonState : ViewState<MainMenuPauseButtonWidget>, IMainMenuPauseButtonState
{
    [Inject] readonly World world = null!;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.PauseBtn;

    public void Pause() => world.InitiateFlow(new OpenPauseMenuFlow());
}
