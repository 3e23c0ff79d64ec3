using Engine.Ecs;
using Engine.Widgets;
using Game.UI.Flows.Screens;
using Game.UI.Views.HubMenu;
using Velmora;

namespace Game.UI.Widgets.HubMenu;

public sealed class HubMenuSettingsButtonWidget : StatefulWidget;

sealed class HubMenuSettingsButtonState : ViewState<HubMenuSettingsButtonWidget>, IHubMenuSettingsButtonState
{
    [Inject] readonly World world = null!;

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuSettingsButton;

    public void Open() => world.InitiateFlow(new OpenSettingsMenuFlow());
}
