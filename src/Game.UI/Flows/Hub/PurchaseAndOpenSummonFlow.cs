using Game.Domain.Summons;

namespace Game.UI.Flows.Hub;

/// <summary>Buys packs of a summon and opens them. Whoever has too few boosters is told where they come from.</summary>
public readonly record struct PurchaseAndOpenSummonFlow(string SummonKey, int PurchaseCount) : IFlow;

sealed class PurchaseAndOpenSummonFlowRunner(SummonsModel summons) : IFlowRunner<PurchaseAndOpenSummonFlow>
{
    public Task Execute(FlowContext context, PurchaseAndOpenSummonFlow flow)
    {
        if (flow.PurchaseCount > summons.Get(flow.SummonKey).AvailableToPurchase)
            return context.InitiateFlow(new OpenCurrencyInfoFlow(CoreConstants.Currencies.BOOSTERS));
        context.Execute(new PurchaseSummonCommand(flow.SummonKey, flow.PurchaseCount));
        return context.InitiateFlow(new SummonOpeningFlow());
    }
}
