/*
 * Runs a store item through the purchase flow with its reward attached, reports a failure as a
 * toast and then opens the waiting rewards.
 */
using Engine.Ecs;
using Game.Domain.Store;
using Game.ECS.Events;
using Velmora.Purchasing;

namespace Game.UI.Flows.Hub;

/// <summary>Sells something of the store for money.</summary>
public readonly record struct PurchaseIapStoreItemFlow(string StoreItemKey) : IFlow;

sealed class PurchaseIapStoreItemFlowRunner(StoreItemsModel storeItems, EventChannel<AlertNotificationEvent> toasts) : IFlowRunner<PurchaseIapStoreItemFlow>
{
    public async Task Execute(FlowContext context, PurchaseIapStoreItemFlow flow)
    {
        if (storeItems.FindGoods(flow.StoreItemKey) is not { } goods)
            return;
        // The store item's key serves as both of the first two arguments, and the reward is built
        // before the purchase starts.
        var purchase = new PurchaseFlow(flow.StoreItemKey, flow.StoreItemKey, [goods.BuildRewardDrop()]);
        // Only PurchaseFailed brings a toast; other results pass without a word.
        if (await context.InitiateFlow(purchase, default(PurchaseResult)!) is PurchaseResult.PurchaseFailed)
            toasts.NextFrame(AlertNotificationEvent.BadNews(CoreConstants.AlertNotifications.PURCHASE_FAILED));
        // Reached after a failure too, since other rewards may be waiting.
        await context.InitiateFlow(new DropOpeningFlow());
    }
}
