/*
 * Marks the current chapter as introduced and then shows its intro; without a current chapter, or
 * with one already introduced, it does nothing.
 */
using Game.Domain.Campaigns;

namespace Game.UI.Flows.Hub;

/// <summary>Introduces a chapter when the player first comes to it.</summary>
public readonly record struct IntroduceCampaignChaptersFlow : IFlow;

sealed class IntroduceCampaignChapterFlowRunner(CampaignsModel campaigns) : IFlowRunner<IntroduceCampaignChaptersFlow>
{
    public Task Execute(FlowContext context, IntroduceCampaignChaptersFlow flow)
    {
        if (campaigns.Current is not { WasIntroduced: false } chapter)
            return Task.CompletedTask;
        context.Execute(new FinishCampaignIntroCommand(chapter.Key));
        // The flag is read again after the command. If it did not stick, the intro stays away
        // instead of returning with each hub update.
        return chapter.WasIntroduced ? context.RootNavigator.PushCampaignIntro(chapter.Key) : Task.CompletedTask;
    }
}
