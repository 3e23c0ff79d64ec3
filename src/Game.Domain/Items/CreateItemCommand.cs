/*
 * Creates a record under a fresh guid, fills in its kind and rarity, and then adds the base stats
 * of the kind, followed by random ones. An unknown item key creates nothing.
 */
using Game.Domain.Stats;

namespace Game.Domain.Items;

/// <summary>Gives the player a new piece of equipment.</summary>
public readonly record struct CreateItemCommand(string ItemKey, ItemsRarity Rarity) : ICommand;

sealed class CreateItemCommandHandler(GameData gameData, SharedItemsModel sharedItems, LookupCollection<StatDef> statDefs) : ICommandHandler<CreateItemCommand>
{
    public void Execute(CommandContext context, CreateItemCommand command)
    {
        if (!sharedItems.TryGet(command.ItemKey, out var original))
            return;
        var item = gameData.ReceivedItems.ReceivedItemsByGuid.Create(Guid.NewGuid().ToString());
        item.Key.Value = original.Key;
        item.Rarity.Value = command.Rarity.ToString();

        // Empty parts are dropped, so "a;b;" gives two stats with the indexes 0 and 1.
        var baseStatKeys = original.BaseStatKeys.Split(';', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < baseStatKeys.Length; i++)
            context.Execute(new CreateConfigureItemStatCommand(baseStatKeys[i], item.Guid, i));
        // The rarity decides the number: 1 for Rare and Epic, 2 for Legendary, otherwise 0.
        RandomStats.Create(context, statDefs, item.Guid, original.CalculateAdditionalStatsCount(command.Rarity));
    }
}
