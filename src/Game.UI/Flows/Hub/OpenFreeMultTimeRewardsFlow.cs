using Game.Domain.TimeRewards;
using Velmora.DropSystem;

namespace Game.UI.Flows.Hub;

/// <summary>Gives the player the bonus of the day that costs no advertisement.</summary>
public readonly record struct OpenFreeMultTimeRewardsFlow(IReadOnlyCollection<Drop> Drops) : IFlow;

sealed class OpenFreeMultTimeRewardsFlowRunner : IFlowRunner<OpenFreeMultTimeRewardsFlow>
{
    public Task Execute(FlowContext context, OpenFreeMultTimeRewardsFlow flow)
    {
        context.Execute(new GrantFreeMultTimeRewardsCommand(flow.Drops));
        return context.InitiateFlow(new DropOpeningFlow());
    }
}
