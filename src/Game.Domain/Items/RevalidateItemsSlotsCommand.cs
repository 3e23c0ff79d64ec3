using Game.Domain.Equipment;

namespace Game.Domain.Items;

/// <summary>Takes off items whose slot the tables no longer have, or have for another kind.</summary>
public readonly record struct RevalidateItemsSlotsCommand : ICommand;

sealed class RevalidateItemSlotsCommandHandler(GameData gameData, ReceivedItemsModel items, EquippedSlotsModel slots)
    : ICommandHandler<RevalidateItemsSlotsCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, RevalidateItemsSlotsCommand command)
    {
        foreach (var record in gameData.ReceivedItems.ReceivedItemsByGuid)
            if (record.EquippedSlotKey.Value is { } slotKey && !MayStay(record.MyKey, slotKey))
                record.EquippedSlotKey.Value = null;
    }

    // Of an item that the tables lack nobody knows the kind.
    bool MayStay(string itemGuid, string slotKey) =>
        slots.TryGet(slotKey, out var slot) && (!items.TryGetByGuid(itemGuid, out var item) || slot.Fits(item));
}
