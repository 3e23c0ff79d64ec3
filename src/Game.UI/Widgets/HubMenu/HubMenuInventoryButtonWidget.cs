/*
 * Backs the button that opens the inventory menu; no tutorial or tab gates it, so IsLocked is a
 * constant false.
 */
using Engine.Ecs;
using Game.UI.Flows.Items;
using Game.UI.Views.HubMenu;

namespace Game.UI.Widgets.HubMenu;

public sealed class HubMenuInventoryButtonWidget : StatefulWidget;

sealed class HubMenuInventoryButtonState : ViewState<HubMenuInventoryButtonWidget>, IHubMenuInventoryButtonState
{
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuInventoryButton;

    public bool IsLocked => false;

    public void OpenInventory() => world.InitiateFlow(new OpenInventoryMenuFlow());
}
