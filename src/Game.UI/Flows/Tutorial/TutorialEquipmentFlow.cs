/*
 * Registers the equipment lesson, which waits until the player owns an item. It shows a popup,
 * opens the equipment menu, points at the button for the best items and then equips every slot
 * itself.
 */
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.UI.Flows.Items;

namespace Game.UI.Flows.Tutorial;

/// <summary>Puts on the first items that a mission has paid.</summary>
public readonly record struct TutorialEquipmentFlow(string TutorialKey) : IFlow;

sealed class TutorialEquipmentFlowRunner : IFlowRunner<TutorialEquipmentFlow>
{
    [Inject] readonly EquippedSlotsModel slots;
    [Inject] readonly ReceivedItemsModel items;

    public TutorialEquipmentFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.EQUIPMENT, static key => new TutorialEquipmentFlow(key), IsPaid);

    public async Task Execute(FlowContext context, TutorialEquipmentFlow flow)
    {
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        await context.InitiateFlow(new OpenEquipmentMenuFlow());
        // False means that the player has left the menu, so nothing is put on.
        if (!await context.PointOn("equipment_menu_screen", new(CoreConstants.TutorialMessages.EQUIPMENT_MENU, "equipment", "equip_best", ShowMessageAtHeader: true)))
            return;
        // The pointer doesn't pass the press on to the button, so the tap only ends the pointer
        // and these commands do the equipping.
        foreach (var slot in slots.Values)
            context.Execute(new FastEquipItemSetCommand(slot.Key));
    }

    /// <summary>
    /// Any received item is enough, whichever slot it fits.
    /// </summary>
    bool IsPaid() => items.Values.Count > 0;
}
