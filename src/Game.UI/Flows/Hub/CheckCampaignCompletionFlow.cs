using Game.Domain.Campaigns;

namespace Game.UI.Flows.Hub;

/// Moves the player on to the next chapter when he has won all missions of this one.
public readonly record struct CheckCampaignCompletionFlow : IFlow;

sealed class CheckCampaignCompletionFlowRunner(CampaignsModel campaigns) : IFlowRunner<CheckCampaignCompletionFlow>
{
    public Task Execute(FlowContext context, CheckCampaignCompletionFlow flow)
    {
        if (!campaigns.AllCompleted && campaigns.Current is { AllMissionsCompleted: true })
            context.Execute(new SelectNextCampaignCommand());
        return Task.CompletedTask;
    }
}
