/*
 * Checks that the roll is possible, takes the price, destroys the bonus stats that are not locked
 * and draws as many as the rarity still allows. A failed check is logged before anything is paid
 * or destroyed.
 */
using Engine.Hosting;
using Game.Domain.Currencies;
using Game.Domain.Stats;

namespace Game.Domain.Items;

/// <summary>Draws the random stats of an item anew, but for those that the player locked.</summary>
public readonly record struct ReRollItemStatsCommand(string ItemGuid) : ICommand;

sealed class ReRollItemStatsCommandHandler(ReceivedItemsModel items, CurrenciesModel currencies, LookupCollection<StatDef> statDefs)
    : ICommandHandler<ReRollItemStatsCommand>
{
    public void Execute(CommandContext context, ReRollItemStatsCommand command)
    {
        if (!items.TryGetByGuid(command.ItemGuid, out var item))
            return;
        if (FindObstacle(item) is { } obstacle)
        {
            Log.Error(obstacle);
            return;
        }
        currencies.Pay(item.ReRollPrice);

        var kept = 0;
        // Destroying a stat makes the item publish a new list of stats, so this loop goes on
        // undisturbed over the old one.
        foreach (var stat in item.BonusStats)
            if (stat.LockedForDelete)
                kept++;
            else
                context.Execute(new DestroyStatCommand(stat.Guid, item.Guid));
        // A Legendary item has 2 bonus stats; with one locked, 2 - 1 = 1 is drawn.
        RandomStats.Create(context, statDefs, item.Guid, item.OriginalItem.CalculateAdditionalStatsCount(item.ItemRarity) - kept);
        context.RequestUserDataSave();
    }

    /// <summary>
    /// Returns null if the roll may go ahead, otherwise the text for the log.
    /// </summary>
    string? FindObstacle(ReceivedItemModel item)
    {
        if (!item.HasStatsToReRoll)
            return "No stats to re-roll";
        return currencies.TryFindShortage(item.ReRollPrice, out var currencyKey) ? "Not enough currency " + currencyKey : null;
    }
}
