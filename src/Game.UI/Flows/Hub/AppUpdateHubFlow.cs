using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Summons;
using Game.UI.Flows.Tutorial;

namespace Game.UI.Flows.Hub;

/// <summary>What the hub catches up on in every update.</summary>
public readonly record struct AppUpdateHubFlow : IFlow;

sealed class AppUpdateHubFlowRunner(GameData gameData, SummonsModel summons) : IFlowRunner<AppUpdateHubFlow>
{
    // The player may have set out already, or goes on while the sign of a new tab flies into the bar.
    bool HasPlayerMovedOn => Velmora.App.ExecutingFlow != this || gameData.TargetLocation.Value != null;

    public async Task Execute(FlowContext context, AppUpdateHubFlow flow)
    {
        await context.InitiateFlow(new DropOpeningFlow());
        // Another flow is handing out rewards or opening packs. Nothing else comes up meanwhile, and its end brings the next update.
        if (!gameData.Drops.IsEmpty || summons.IsOpening)
            return;
        await context.InitiateFlow(new CheckCampaignCompletionFlow());
        await context.InitiateFlow(new IntroduceCampaignChaptersFlow());
        await context.InitiateFlow(new EndCampaignFlow());
        await context.InitiateFlow(new RestartRepeatableQuestsFlow());
        await context.InitiateFlow(new RestartRewardsPassFlow());
        // News and lessons would cover what the player has begun. They wait for the next update.
        if (!HasPlayerMovedOn)
            await context.InitiateFlow(new CheckMainTabUnlockShowFlow());
        await context.InitiateFlow(new CheckAlwaysEquipTeamsFlow());
        await context.InitiateFlow(new AutoCompleteTutorialsFlow());
        if (HasPlayerMovedOn)
            context.RequestAppUpdateFlow();
        else
            await context.InitiateFlow(new UpdateTutorialsFlow(TutorialPlacement.Hub));
    }
}
