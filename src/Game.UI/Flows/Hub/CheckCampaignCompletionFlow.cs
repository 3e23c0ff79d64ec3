using Game.Domain.Campaigns;

namespace Game.UI.Flows.Hub;

/// <summary>Moves the player on to the next chapter when he has won all missions of this one.</summary>
public readonly record struct CheckCampaignCompletionFlow : IFlow;

sealed class CheckCampaignCompletionFlowRunner(CampaignsModel campaigns) : IFlowRunner<CheckCampaignCompletionFlow>
{
    public Task Execute(FlowContext context, CheckCampaignCompletionFlow flow)
    {
        // Behind the last chapter there is none, even if an earlier one has gained a mission since. A command in vain would run the updates again and again.
        if (campaigns is { AllCompleted: false, AtFinalCampaign: false, Current.AllMissionsCompleted: true })
            context.Execute(new SelectNextCampaignCommand());
        return Task.CompletedTask;
    }
}
