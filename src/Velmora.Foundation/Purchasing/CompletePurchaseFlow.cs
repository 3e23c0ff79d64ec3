using Velmora.Analytics;

namespace Velmora.Purchasing;

/// <summary>Hands out what was paid for. Only when that is saved may the store forget the payment; until then it tells of it at every start.</summary>
readonly record struct CompletePurchaseFlow(string PurchaseGuid, PurchaseResult.PurchaseSucceed Payment) : IFlow;

[SkipInstallWithoutDependency(typeof(IPurchasing))]
sealed class CompletePurchaseFlowRunner(IAnalytics analytics, IUserDataService saves) : IFlowRunner<CompletePurchaseFlow>
{
    public Task Execute(FlowContext context, CompletePurchaseFlow flow)
    {
        var details = flow.Payment.Details;
        var report = details.BuildPurchaseEvent();
        context.Execute(new CompletePurchaseCommand(flow.PurchaseGuid, report.TransactionID));
        if (!saves.IsSaveFailing)
            details.Confirm();
        analytics.Send(report);
        return Task.CompletedTask;
    }
}
