/*
 * Backs the button that opens the equipment menu, and tells the view whether to draw it locked,
 * which follows the equipment tutorial.
 */
using Engine.Ecs;
using Game.Domain.Tutorials;
using Game.UI.Flows.Items;
using Game.UI.Views.HubMenu;

namespace Game.UI.Widgets.HubMenu;

/// <summary>Leads to the gear of the squad.</summary>
public sealed class HubMenuEquipmentButtonWidget : StatefulWidget;

sealed class HubMenuEquipmentButtonState : ViewState<HubMenuEquipmentButtonWidget>, IHubMenuEquipmentButtonState
{
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuEquipmentButton;

    /// <summary>
    /// An active lesson is enough to unlock the button, so it is usable while the lesson still
    /// runs.
    /// </summary>
    public bool IsLocked => !tutorials.Equipment.IsCompletedOrActive;

    public void OpenEquipment() => world.InitiateFlow(new OpenEquipmentMenuFlow());
}
