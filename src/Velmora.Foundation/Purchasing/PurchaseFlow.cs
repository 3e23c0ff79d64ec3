using Engine.Hosting;
using Velmora.Analytics;
using Velmora.Collections;
using Velmora.DropSystem;

namespace Velmora.Purchasing;

/// <summary>Has the player buy something for money. What they get for it then waits among their rewards. The flow returns the store's answer.</summary>
public readonly record struct PurchaseFlow(string PurchaseKey, string ItemKey, IReadOnlyList<Drop> Drops) : IFlow<PurchaseResult>;

[SkipInstallWithoutDependency(typeof(IPurchasing))]
sealed class PurchaseFlowRunner(IPurchasing purchasing, IAnalytics analytics, LookupCollection<PurchaseDef> purchaseDefs, IUserDataService saves)
    : IFlowRunner<PurchaseFlow, PurchaseResult>
{
    public async Task<PurchaseResult> Execute(FlowContext context, PurchaseFlow flow)
    {
        var key = flow.PurchaseKey;
        if (!purchaseDefs.TryGet(key, out var purchase))
            throw new InvalidOperationException("Purchase not exist");
        analytics.Send(new PurchaseInitiatedAnalyticsEvent(key));
        var (currency, price) = purchasing.GetLocalizedPrice(key);
        var guid = context.Execute(
            new InitiatePurchaseCommand(key, flow.ItemKey, purchase.priceUsdCents, currency, (double)price, flow.Drops), default(string)!);

        var result = await Ask(key);
        analytics.Send(new PurchaseEndAnalyticsEvent(key));
        switch (result)
        {
            case PurchaseResult.PurchaseSucceed payment:
                await context.InitiateFlow(new CompletePurchaseFlow(guid, payment));
                break;
            case PurchaseResult.PurchaseCancelled:
                context.Execute(new CancelPurchaseCommand(guid));
                analytics.Send(new PurchaseCancelledAnalyticsEvent(key));
                break;
            case PurchaseResult.PurchaseFailed { ErrorMessage: var message }:
                context.Execute(new FailPurchaseCommand(guid, message));
                analytics.Send(new PurchaseFailedAnalyticsEvent(key, message));
                break;
            default:
                Log.Error($"Unexpected purchase result {result?.GetType().Name}");
                return PurchaseResult.Failed("No answer");
        }
        return result;
    }

    // A store that breaks down has sold nothing.
    async Task<PurchaseResult> Ask(string key)
    {
        // Nothing is sold while the game can't be saved, because it could forget the purchase.
        if (saves.IsSaveFailing)
            return PurchaseResult.Failed("The game can't be saved");
        try
        {
            return await purchasing.Purchase(key);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The store failed to sell '{key}'");
            return PurchaseResult.Failed(exception.Message);
        }
    }
}
