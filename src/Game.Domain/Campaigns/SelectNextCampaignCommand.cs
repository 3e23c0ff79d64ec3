/*
 * Counts the current chapter as completed and makes the one with the next higher order current.
 * Nothing happens when the missions of all chapters are won or no later chapter exists.
 */
namespace Game.Domain.Campaigns;

/// <summary>Begins the next chapter, if there is one.</summary>
public readonly record struct SelectNextCampaignCommand : ICommand;

sealed class SelectNextCampaignCommandHandler(CampaignsModel campaigns, GameData gameData)
    : ICommandHandler<SelectNextCampaignCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, SelectNextCampaignCommand command)
    {
        if (campaigns.AllCompleted || campaigns.Current is not { } current)
            return;
        // Orders may have gaps: with chapters 1, 2 and 5, the one after 2 is 5.
        if (campaigns.Values.Where(campaign => campaign.Order > current.Order).MinBy(static campaign => campaign.Order) is not { } next)
            return;
        current.Data.Completed.Value++;
        // The map of the hub stays on the old chapter until SyncCurrentMapCampaignCommand copies
        // this key.
        gameData.CurrentCampaign.Value = next.Key;
    }
}
