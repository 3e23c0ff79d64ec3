/*
 * Sets the flag that CampaignModel.WasIntroduced reads. An unknown key is ignored without a log,
 * and a repeated call leaves the flag as it is.
 */
namespace Game.Domain.Campaigns;

/// <summary>The introduction of a chapter need not be shown again.</summary>
public readonly record struct FinishCampaignIntroCommand(string CampaignKey) : ICommand;

sealed class FinishCampaignChapterIntroCommandHandler(CampaignsModel campaigns) : ICommandHandler<FinishCampaignIntroCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, FinishCampaignIntroCommand command)
    {
        if (campaigns.TryGet(command.CampaignKey, out var campaign))
            campaign.Data.WasIntroduced.Value = true;
    }
}
