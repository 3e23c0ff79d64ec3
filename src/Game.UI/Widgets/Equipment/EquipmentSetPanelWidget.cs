/*
 * Shows the slots of one weapon type in a row and equips them on request. The row, the flag and
 * the action share one filter over the slots model, so they agree on which slots belong here. Each
 * slot widget gets only a key and looks up the rest itself.
 */
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.UI.Views.Equipment;

namespace Game.UI.Widgets.Equipment;

/// <summary>What all heroes with one type of weapon wear.</summary>
public sealed class EquipmentSetPanelWidget(WeaponType weaponType) : StatefulWidget
{
    public WeaponType WeaponType => weaponType;
}

sealed class EquipmentPageContentState : ViewState<EquipmentSetPanelWidget>, IEquipmentPageContentState
{
    const float Gap = 12;

    [Inject] readonly World world;
    [Inject] readonly EquippedSlotsModel slots;

    public EquipmentPageContentState() => SlotPanelState = CreateChild(BuildSlots);

    public override WidgetViewReference View => UiConstants.Views.Equipment.EquipmentPageContent;

    public string WeaponType => Widget.WeaponType.ToString();

    public bool CanFastEquip => Slots.Any(static slot => slot.CanFastEquip);

    public IState SlotPanelState { get; }

    IEnumerable<EquippedSlotModel> Slots => slots.Values.Where(slot => slot.WeaponType == Widget.WeaponType);

    public void FastEquip()
    {
        // Slots is a lazy query, so CanFastEquip is read when the loop reaches a slot, after the
        // commands for the slots before it have been sent.
        foreach (var slot in Slots.Where(static slot => slot.CanFastEquip))
            world.Execute(new FastEquipItemSetCommand(slot.Key));
    }

    RowWidget BuildSlots() => new(Slots.Select(static slot => new EquipmentSlotWidget(slot.Key))) { Gap = Gap, Fills = true };
}
