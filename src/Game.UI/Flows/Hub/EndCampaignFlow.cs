using Game.Domain.Campaigns;

namespace Game.UI.Flows.Hub;

/// <summary>Ends the story, once, when the player has seen on the map that the last mission is won.</summary>
public readonly record struct EndCampaignFlow : IFlow;

sealed class EndCampaignFlowRunner(CampaignsModel campaigns) : IFlowRunner<EndCampaignFlow>
{
    public Task Execute(FlowContext context, EndCampaignFlow flow)
    {
        if (campaigns is not { AllCompleted: true, Current: { AllMissionsCompleted: true, IsFinished: false } })
            return Task.CompletedTask;
        context.Execute(new FinishLastCampaignCommand());
        return campaigns.Current.IsFinished ? context.RootNavigator.PushCampaignEnding() : Task.CompletedTask;
    }
}
