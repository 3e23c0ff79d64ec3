namespace Game.Domain.Items;

/// <summary>Takes off items whose slot no longer exists in the tables.</summary>
public readonly record struct RevalidateItemsSlotsCommand : ICommand;

sealed class RevalidateItemSlotsCommandHandler(GameData gameData, LookupCollection<EquippedSlotDef> slotDefs)
    : ICommandHandler<RevalidateItemsSlotsCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, RevalidateItemsSlotsCommand command)
    {
        foreach (var item in gameData.ReceivedItems.ReceivedItemsByGuid)
            if (item.EquippedSlotKey.Value is { } slotKey && !slotDefs.TryGet(slotKey, out _))
                item.EquippedSlotKey.Value = null;
    }
}
