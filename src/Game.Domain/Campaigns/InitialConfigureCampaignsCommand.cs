using Engine.Hosting;

namespace Game.Domain.Campaigns;

/// Makes the records of all chapters and begins the first one, unless the player is in one already.
public readonly record struct InitialConfigureCampaignsCommand : ICommand;

sealed class InitialConfigureMissionMapsCommandHandler(LookupCollection<CampaignDef> defs, GameData gameData)
    : ICommandHandler<InitialConfigureCampaignsCommand>
{
    public void Execute(CommandContext context, InitialConfigureCampaignsCommand command)
    {
        foreach (var def in defs.Items)
            gameData.CampaignChapters.Lookup.GetOrCreate(def.key, out _);
        if (gameData.CurrentCampaign.Value is { } current && defs.TryGet(current, out _))
            return;

        if (defs.Items.MinBy(static def => def.order) is not { } first)
        {
            Log.Error("No maps to select");
            return;
        }
        gameData.CurrentCampaign.Value = first.key;
        gameData.CurrentMapCampaign.Value = first.key;
    }
}
