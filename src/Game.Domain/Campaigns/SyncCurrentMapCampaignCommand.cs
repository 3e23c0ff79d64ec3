namespace Game.Domain.Campaigns;

/// <summary>Has the hub show the map of the chapter that the player plays.</summary>
public readonly record struct SyncCurrentMapCampaignCommand : ICommand;

sealed class SyncCurrentMapCampaignCommandHandler(GameData gameData) : ICommandHandler<SyncCurrentMapCampaignCommand>
{
    public void Execute(CommandContext context, SyncCurrentMapCampaignCommand command)
    {
        if (gameData.CurrentCampaign.Value is { } current)
            gameData.CurrentMapCampaign.Value = current;
    }
}
