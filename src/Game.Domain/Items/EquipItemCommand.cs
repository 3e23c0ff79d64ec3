/*
 * Clears the slot of whatever is worn there, then writes the slot key into the item, which also
 * moves it out of any other slot. An unknown item is logged, an unknown slot is ignored.
 */
using Engine.Hosting;
using Game.Domain.Equipment;

namespace Game.Domain.Items;

/// <summary>Puts an item into a slot. What was there before is taken off.</summary>
public readonly record struct EquipItemCommand(string ItemGuid, string SlotKey) : ICommand;

sealed class EquipItemCommandHandler(ReceivedItemsModel items, EquippedSlotsModel slots) : ICommandHandler<EquipItemCommand>
{
    public void Execute(CommandContext context, EquipItemCommand command)
    {
        if (!items.TryGetByGuid(command.ItemGuid, out var item))
        {
            Log.Error("Item not found - " + command.ItemGuid);
            return;
        }
        if (!slots.TryGet(command.SlotKey, out var slot))
            return;
        foreach (var worn in items.Values)
            if (worn.EquippedSlotKey == slot.Key)
                context.Execute(new UnEquipItemCommand(worn.Guid));
        item.Data.EquippedSlotKey.Value = slot.Key;
        // Without this, the next dismantling would destroy the item just put on.
        item.IsMarkedToDelete = false;
    }
}
