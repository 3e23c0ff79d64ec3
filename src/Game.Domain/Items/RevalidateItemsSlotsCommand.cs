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
            if (record.EquippedSlotKey.Value is { } slotKey && !(slots.TryGet(slotKey, out var slot) && (!items.TryGetByGuid(record.MyKey, out var item) || slot.Fits(item))))
                record.EquippedSlotKey.Value = null;
    }
}
