using Game.Domain.RewardsPasses;

namespace Game.UI.Flows.Hub;

/// <summary>Begins the rows of rewards anew whose day or week is over.</summary>
public readonly record struct RestartRewardsPassFlow : IFlow;

sealed class RestartRewardPassFlowRunner(RewardsPassesModel passes) : IFlowRunner<RestartRewardsPassFlow>
{
    public Task Execute(FlowContext context, RestartRewardsPassFlow flow)
    {
        foreach (var pass in passes.Values)
            if (pass.CanBeRestarted)
                context.Execute(new RestartRewardsPassCommand(pass.Key));
        return Task.CompletedTask;
    }
}
