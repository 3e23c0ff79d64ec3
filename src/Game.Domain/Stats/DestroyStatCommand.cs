/*
 * Removes the saved record of one stat from a received item; if the item's guid is unknown,
 * nothing happens and nothing is logged.
 */
using Game.Domain.Items;

namespace Game.Domain.Stats;

public readonly record struct DestroyStatCommand(string StatGuid, string ItemGuid) : ICommand;

sealed class DestroyStatCommandHandler(ReceivedItemsModel items) : ICommandHandler<DestroyStatCommand>
{
    public void Execute(CommandContext context, DestroyStatCommand command)
    {
        if (items.TryGetByGuid(command.ItemGuid, out var item))
            item.Data.Stats.Lookup.Remove(command.StatGuid);
    }
}
