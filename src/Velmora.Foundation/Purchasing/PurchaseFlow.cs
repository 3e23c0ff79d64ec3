using Engine.Hosting;
using Velmora.Analytics;
using Velmora.Collections;
using Velmora.DropSystem;

namespace Velmora.Purchasing;

/// <summary>Has the player buy something for money. What he gets for it then waits among his rewards.</summary>
public readonly record struct PurchaseFlow(string PurchaseKey, string ItemKey, IReadOnlyList<Drop> Drops) : IFlow;

[SkipInstallWithoutDependency(typeof(IPurchasing))]
sealed class PurchaseFlowRunner(IPurchasing purchasing, IAnalytics analytics, LookupCollection<PurchaseDef> purchaseDefs) : IFlowRunner<PurchaseFlow>
{
    public async Task Execute(FlowContext context, PurchaseFlow flow)
    {
        var key = flow.PurchaseKey;
        if (!purchaseDefs.TryGet(key, out var purchase))
            throw new InvalidOperationException("Purchase not exist");
        analytics.Send(new PurchaseInitiatedAnalyticsEvent(key));
        var (currency, price) = purchasing.GetLocalizedPrice(key);
        var guid = context.Execute(
            new InitiatePurchaseCommand(key, flow.ItemKey, purchase.priceUsdCents, currency, (double)price, flow.Drops), default(string)!);

        var result = await purchasing.Purchase(key);
        analytics.Send(new PurchaseEndAnalyticsEvent(key));
        switch (result)
        {
            case PurchaseResult.PurchaseSucceed { Details: var details }:
                var report = details.BuildPurchaseEvent();
                context.Execute(new CompletePurchaseCommand(guid, report.TransactionID));
                analytics.Send(report);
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
                break;
        }
    }
}
