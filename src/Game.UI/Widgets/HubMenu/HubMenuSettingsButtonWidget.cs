/*
 * Backs the button that opens the settings menu, with no lock or notice to work out.
 */
using Engine.Ecs;
using Game.UI.Flows.Screens;
using Game.UI.Views.HubMenu;

namespace Game.UI.Widgets.HubMenu;

public sealed class HubMenuSettingsButtonWidget : StatefulWidget;

sealed class HubMenuSettingsButtonState : ViewState<HubMenuSettingsButtonWidget>, IHubMenuSettingsButtonState
{
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuSettingsButton;

    public void Open() => world.InitiateFlow(new OpenSettingsMenuFlow());
}
