/*
 * Takes the price from the player's currency, queues the reward and counts the purchase, in that
 * order, after checks that leave the saved game unchanged when one fails.
 */
using Engine.Hosting;
using Game.Domain.Currencies;
using Velmora.DropSystem;

namespace Game.Domain.Store;

/// <summary>Sells something of the store for a currency.</summary>
public readonly record struct PurchaseStoreCurrencyItemCommand(string CurrencyItemKey) : ICommand;

sealed class PurchaseStoreCurrencyItemCommandHandler(StoreCurrencyItemsModel items, CurrenciesModel currencies)
    : ICommandHandler<PurchaseStoreCurrencyItemCommand>
{
    const string Source = "store";

    public void Execute(CommandContext context, PurchaseStoreCurrencyItemCommand command)
    {
        if (!items.TryGet(command.CurrencyItemKey, out var item))
        {
            Log.Error($"No currency store item with key {command.CurrencyItemKey}");
            return;
        }
        // Cards for real money have no price currency, so they end here without a log entry.
        if (item.PriceCurrency == null || !currencies.TryGet(item.PriceCurrency, out var currency))
            return;
        if (!currency.IsEnough(item.Price))
        {
            Log.Error($"Not enough currency - {currency.Key}");
            return;
        }
        currency.Data.RemoveAmount(item.Price);
        // The drop has to be built before the purchase is counted: with a reward of 100 and a
        // first-purchase multiplier of 2 it holds 200, but after the count it would hold 100.
        context.Execute(new QueueDropCommand(item.BuildRewardDrop(), DropSourceType.Iap, Source, Source));
        context.Execute(new FinishPurchaseStoreCurrencyCommand(item.Key));
    }
}
