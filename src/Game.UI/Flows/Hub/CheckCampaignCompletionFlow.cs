using Game.Domain.Campaigns;

namespace Game.UI.Flows.Hub;

/// <summary>Moves the player on to the next chapter when all missions of this one are won.</summary>
public readonly record struct CheckCampaignCompletionFlow : IFlow;

sealed class CheckCampaignCompletionFlowRunner(CampaignsModel campaigns) : IFlowRunner<CheckCampaignCompletionFlow>
{
    public Task Execute(FlowContext context, CheckCampaignCompletionFlow flow)
    {
        // The last chapter has no next one, even if an earlier chapter has gained a mission since. A command without an effect would run the updates forever.
        if (campaigns is { AllCompleted: false, AtFinalCampaign: false, Current.AllMissionsCompleted: true })
            context.Execute(new SelectNextCampaignCommand());
        return Task.CompletedTask;
    }
}
