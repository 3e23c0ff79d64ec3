namespace Game.Domain.Items;

/// <summary>Removes stats that no longer exist in the tables from all items. The items stay.</summary>
public readonly record struct RevalidateItemsStatsCommand : ICommand;

sealed class RevalidateItemsStatsCommandHandler(GameData gameData, LookupCollection<StatDef> statDefs)
    : ICommandHandler<RevalidateItemsStatsCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, RevalidateItemsStatsCommand command)
    {
        foreach (var item in gameData.ReceivedItems.ReceivedItemsByGuid)
            foreach (var unknown in item.Stats.Lookup.Where(stat => !statDefs.TryGet(stat.StatKey.Value, out _)).ToArray())
                item.Stats.Lookup.Remove(unknown);
    }
}
