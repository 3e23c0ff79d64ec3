/*
 * Presents one slot, looked up by its key at each read, with default values where nothing is worn.
 * The two Open methods divide the cases: a worn item leads to its page, an empty slot to the list
 * of comparable items.
 */
using Engine.Ecs;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.UI.Flows.Items;
using Game.UI.Views.Equipment;

namespace Game.UI.Widgets.Equipment;

/// <summary>One place for equipment, and what is worn there.</summary>
public sealed class EquipmentSlotWidget(string slotKey) : StatefulWidget
{
    public string SlotKey => slotKey;
}

sealed class EquipmentSlotState : ViewState<EquipmentSlotWidget>, IEquipmentSlotState
{
    const string NoItem = CoreConstants.Items.ITEM_1;

    [Inject] readonly EquippedSlotsModel slots;
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.Equipment.EquipmentSlot;

    public string SlotKey => Slot.Key;

    public string ItemKey => Slot.EquippedItem?.Key ?? NoItem;

    /// <summary>
    /// Without an item this gives Common, so the view still gets a valid rarity name. HasItem, not
    /// the rarity, tells an empty slot from a common item.
    /// </summary>
    public string Rarity => (Slot.EquippedItem?.ItemRarity ?? ItemsRarity.Common).ToString();

    public string SlotType => Slot.SlotType.ToString();

    public int Level => Slot.Level;

    public bool HasItem => !Slot.IsEmpty;

    public bool Notify => Slot.IsUpgradeAvailable;

    EquippedSlotModel Slot => slots.Get(Widget.SlotKey);

    public void OpenItemPage()
    {
        if (Slot.EquippedItemGuid is { } guid)
            world.InitiateFlow(new OpenItemPageFlow(guid));
    }

    public void OpenComparableItemsList()
    {
        if (Slot.IsEmpty)
            world.InitiateFlow(new OpenComparableItemsListMenuFlow(Slot.Key));
    }
}
