namespace Game.Domain.Campaigns;

/// The introduction of a chapter need not be shown again.
public readonly record struct FinishCampaignIntroCommand(string CampaignKey) : ICommand;

sealed class FinishCampaignChapterIntroCommandHandler(CampaignsModel campaigns) : ICommandHandler<FinishCampaignIntroCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, FinishCampaignIntroCommand command)
    {
        if (campaigns.TryGet(command.CampaignKey, out var campaign))
            campaign.Data.WasIntroduced.Value = true;
    }
}
