namespace Game.Domain.Campaigns;

/// <summary>The player has seen the end of the story. It isn't shown again.</summary>
public readonly record struct FinishLastCampaignCommand : ICommand;

sealed class FinishLastCampaignCommandHandler(CampaignsModel campaigns) : ICommandHandler<FinishLastCampaignCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, FinishLastCampaignCommand command)
    {
        if (campaigns is { AllCompleted: true, Current: { IsFinished: false } last })
            last.Data.Completed.Value++;
    }
}
