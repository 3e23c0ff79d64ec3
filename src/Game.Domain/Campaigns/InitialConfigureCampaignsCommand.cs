namespace Game.Domain.Campaigns;

/// <summary>Makes the records of all chapters and begins the first one, unless the player is in one already.</summary>
public readonly record struct InitialConfigureCampaignsCommand : ICommand;

sealed class InitialConfigureMissionMapsCommandHandler(LookupCollection<CampaignDef> defs, GameData gameData)
    : ICommandHandler<InitialConfigureCampaignsCommand>
{
    public void Execute(CommandContext context, InitialConfigureCampaignsCommand command)
    {
        foreach (var def in defs.Items)
            gameData.CampaignChapters.Lookup.GetOrCreate(def.key, out _);
        if (gameData.CurrentCampaign.Value is not { } current || !defs.TryGet(current, out _))
            context.Execute(new SelectFirstCampaignCommand());
    }
}
