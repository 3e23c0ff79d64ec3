using Engine.Hosting;

namespace Game.Domain.Campaigns;

/// <summary>Begins the story, for a new player or because the tables have lost the player's chapter.</summary>
public readonly record struct SelectFirstCampaignCommand : ICommand;

sealed class SelectFirstCampaignCommandHandler(LookupCollection<CampaignDef> defs, GameData gameData)
    : ICommandHandler<SelectFirstCampaignCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, SelectFirstCampaignCommand command)
    {
        if (defs.Items.MinBy(static def => def.order) is not { } first)
        {
            Log.Error("No maps to select");
            return;
        }
        gameData.CurrentCampaign.Value = first.key;
        gameData.CurrentMapCampaign.Value = first.key;
    }
}
