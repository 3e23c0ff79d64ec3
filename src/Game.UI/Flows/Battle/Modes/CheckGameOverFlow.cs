/*
 * Supplies the rules by which the shared game-over check ends a street fight, and what follows the
 * result: the next campaign is selected and its chapters introduced.
 */
using Game.Domain.Campaigns;
using Game.Domain.Locations;
using Game.UI.Flows.Hub;

namespace Game.UI.Flows.Battle;

/// <summary>Ends a street fight when its enemies or its heroes are down.</summary>
public readonly record struct CheckGameOverFlow : IFlow;

sealed class CheckGameOverFlowRunner(CampaignsModel campaigns) : GameOverCheckFlowRunner<CheckGameOverFlow>
{
    protected override float SecondsBeforeResult => 1.5f;

    protected override bool HasWinOffer => true;

    protected override bool IsWon(LocationModel location) => location.IsCleared;

    protected override Task AfterResult(FlowContext context)
    {
        // Needs a current campaign. While this is false, the campaign stays and nothing follows
        // the result.
        if (!campaigns.Current!.AllMissionsCompletedWithoutVictory)
            return Task.CompletedTask;
        context.Execute(new SelectNextCampaignCommand());
        return context.InitiateFlow(new IntroduceCampaignChaptersFlow());
    }
}
