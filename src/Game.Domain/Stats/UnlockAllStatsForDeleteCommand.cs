/*
 * Clears the locks on the saved stats of one received item, so that none is kept back; an unknown
 * guid ends the command without an error.
 */
using Game.Domain.Items;

namespace Game.Domain.Stats;

public readonly record struct UnlockAllStatsForDeleteCommand(string ItemGuid) : ICommand;

sealed class UnlockAllStatsForDeleteCommandHandler(ReceivedItemsModel items) : ICommandHandler<UnlockAllStatsForDeleteCommand>
{
    public void Execute(CommandContext context, UnlockAllStatsForDeleteCommand command)
    {
        if (!items.TryGetByGuid(command.ItemGuid, out var item))
            return;
        // Only records that are locked get written.
        foreach (var stat in item.Data.Stats.Lookup)
            if (stat.LockedForDelete.Value)
                stat.LockedForDelete.Value = false;
    }
}
