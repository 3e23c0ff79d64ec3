/*
 * Passes the header, details and total of a boost on to the navigator, and lasts as long as the
 * task that it returns.
 */
using Game.UI.Widgets.Boosts;
using Velmora.Boosts;

namespace Game.UI.Flows.Heroes;

public readonly record struct OpenBoostDetailsMenuFlow(string Header, BoostTotalValueInfo TotalValue, BoostDetails BoostDetails) : IFlow;

sealed class OpenBoostsDetailsMenuFlowRunner : IFlowRunner<OpenBoostDetailsMenuFlow>
{
    public Task Execute(FlowContext context, OpenBoostDetailsMenuFlow flow) =>
        context.RootNavigator.PushBoostDetailsMenu(flow.Header, flow.BoostDetails, flow.TotalValue);
}
