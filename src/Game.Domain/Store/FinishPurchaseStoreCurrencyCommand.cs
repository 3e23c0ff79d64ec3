/*
 * Raises the saved purchase count of a currency item, as the last step of a purchase for real
 * money as well as for a store currency.
 */
using Engine.Hosting;

namespace Game.Domain.Store;

/// <summary>Counts a purchase. Only the first one can bring more than usual.</summary>
public readonly record struct FinishPurchaseStoreCurrencyCommand(string CurrencyItemKey) : ICommand;

sealed class FinishPurchaseStoreCurrencyCommandHandler(StoreCurrencyItemsModel items) : ICommandHandler<FinishPurchaseStoreCurrencyCommand>
{
    public void Execute(CommandContext context, FinishPurchaseStoreCurrencyCommand command)
    {
        // Once the count leaves 0, the item's first-purchase multiplier is gone, and a reward
        // built later is the usual one.
        if (items.TryGet(command.CurrencyItemKey, out var item))
            item.Data.PurchasedCount.Value++;
        else
            Log.Error($"No currency store item with key {command.CurrencyItemKey}");
    }
}
