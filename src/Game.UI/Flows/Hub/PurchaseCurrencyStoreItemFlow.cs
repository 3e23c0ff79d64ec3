/*
 * Checks the goods, their currency and the player's balance in that order, then buys by command
 * and opens the waiting rewards.
 */
using Engine.Ecs;
using Game.Domain.Currencies;
using Game.Domain.Store;
using Game.ECS.Events;

namespace Game.UI.Flows.Hub;

/// <summary>Sells something of the store for a currency. Whoever has too little is told how much is missing.</summary>
public readonly record struct PurchaseCurrencyStoreItemFlow(string StoreItemKey) : IFlow;

sealed class PurchaseCurrencyStoreItemFlowRunner(StoreItemsModel storeItems, CurrenciesModel currencies, EventChannel<AlertNotificationEvent> toasts)
    : IFlowRunner<PurchaseCurrencyStoreItemFlow>
{
    public Task Execute(FlowContext context, PurchaseCurrencyStoreItemFlow flow)
    {
        // Goods without a price currency can't be bought this way, and end the flow as quietly as
        // an unknown key.
        if (storeItems.FindGoods(flow.StoreItemKey) is not { PriceCurrency: { } priceCurrency } goods || !currencies.TryGet(priceCurrency, out var currency))
            return Task.CompletedTask;
        if (!currency.IsEnough(goods.Price))
        {
            // With a price of 300 and an amount of 120, the toast reports 180 missing.
            toasts.NextFrame(AlertNotificationEvent.Missing(currency.Key, goods.Price - currency.Amount));
            return Task.CompletedTask;
        }
        context.Execute(new PurchaseStoreCurrencyItemCommand(goods.Key));
        return context.InitiateFlow(new DropOpeningFlow());
    }
}
