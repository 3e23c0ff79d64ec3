using Game.Domain.Campaigns;
using Game.Domain.Locations;

namespace Game.UI.Flows.Hub;

/// Moves the player on along the chapter's road, so that the hub offers the next mission. The last one stays on offer.
public readonly record struct EncounterNextMissionFlow : IFlow;

sealed class EncounterNextMissionFlowRunner(CampaignsModel campaigns) : IFlowRunner<EncounterNextMissionFlow>
{
    public Task Execute(FlowContext context, EncounterNextMissionFlow flow)
    {
        if (campaigns.Current is not { Current: { IsEncountered: false } next } campaign)
            return Task.CompletedTask;

        foreach (var won in campaign.Locations.Where(mission => mission != next && mission is { IsCompletedOnce: true, IsVictoryShown: false }))
        {
            context.Execute(new EncounterLocationSpawnerCommand(won.Key));
            context.Execute(new FinishEncounterLocationSpawnerCommand(won.Key));
        }
        context.Execute(new EncounterLocationSpawnerCommand(next.Key));
        return Task.CompletedTask;
    }
}
