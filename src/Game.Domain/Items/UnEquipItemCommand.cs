/*
 * Clears the slot key, from which IsEquipped follows and without which the item falls back to the
 * default level; an unknown guid is ignored.
 */
namespace Game.Domain.Items;

public readonly record struct UnEquipItemCommand(string ItemGuid) : ICommand;

sealed class UnEquipItemCommandHandler(ReceivedItemsModel items) : ICommandHandler<UnEquipItemCommand>
{
    public void Execute(CommandContext context, UnEquipItemCommand command)
    {
        if (items.TryGetByGuid(command.ItemGuid, out var item))
            item.Data.EquippedSlotKey.Value = null;
    }
}
