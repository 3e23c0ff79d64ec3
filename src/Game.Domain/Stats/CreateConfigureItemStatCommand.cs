using Game.Domain.Items;

namespace Game.Domain.Stats;

/// <summary>Adds a stat of random rarity to an item.</summary>
public readonly record struct CreateConfigureItemStatCommand(string StatKey, string ItemGuid, int SortOrder) : ICommand;

sealed class CreateConfigureItemStatCommandHandler(GameData gameData, SharedItemsModel sharedItems) : ICommandHandler<CreateConfigureItemStatCommand>
{
    public void Execute(CommandContext context, CreateConfigureItemStatCommand command)
    {
        // The item may have been made by the same transaction: then it has no model yet.
        if (!gameData.ReceivedItems.ReceivedItemsByGuid.TryGetValue(command.ItemGuid, out var item) || !sharedItems.TryGet(item.Key.Value, out var original))
            return;
        var stat = item.Stats.Lookup.Create(Guid.NewGuid().ToString());
        stat.StatKey.Value = command.StatKey;
        stat.Rarity.Value = original.GetStatRarityChance().ToString();
        stat.SortOrder.Value = command.SortOrder;
    }
}
