using Engine.Hosting;

namespace Velmora.Purchasing;

/// <summary>Brings purchases to their end that nobody waits for any more: the game was closed in between, or the store was late. Run it while no purchase is under way.</summary>
public readonly record struct SettlePurchasesFlow : IFlow;

[SkipInstallWithoutDependency(typeof(IPurchasing))]
sealed class SettlePurchasesFlowRunner(IPurchasing purchasing, UdPurchasesRepo purchases) : IFlowRunner<SettlePurchasesFlow>
{
    public async Task Execute(FlowContext context, SettlePurchasesFlow flow)
    {
        while (purchasing.TakeLatePayment() is { } payment)
            await Settle(context, payment);
        // These purchases still count if the store tells later that they were paid.
        foreach (var purchase in purchases.Lookup)
            if (purchase.Status.Value == UdPurchaseStatus.INITIATED)
                context.Execute(new FailPurchaseCommand(purchase.Guid, "Interrupted"));
    }

    Task Settle(FlowContext context, PurchaseResult.PurchaseSucceed payment)
    {
        if (purchases.FindUnpaid(payment.PurchaseDef) is { } purchase)
            return context.InitiateFlow(new CompletePurchaseFlow(purchase.Guid, payment));
        // A product that is kept comes again whenever the player restores their purchases.
        if (payment.PurchaseDef.type == PurchaseDef.ProductType.Consumable)
            Log.Error($"[BillingStore] Consumable purchase succeed without completer: {payment.PurchaseDef.key}");
        payment.Details.Confirm();
        return Task.CompletedTask;
    }
}
