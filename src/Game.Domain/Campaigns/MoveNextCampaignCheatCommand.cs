/*
 * Takes the player to the next chapter without asking whether the missions of this one are won,
 * and then requests the hub. In the final chapter it logs an error instead.
 */
using Engine.Hosting;
using Game.Domain.Navigation;

namespace Game.Domain.Campaigns;

public readonly record struct MoveNextCampaignCheatCommand : ICommand;

sealed class MoveNextCampaignCheatCommandHandler(CampaignsModel campaigns) : ICommandHandler<MoveNextCampaignCheatCommand>
{
    public void Execute(CommandContext context, MoveNextCampaignCheatCommand command)
    {
        if (campaigns.AtFinalCampaign)
        {
            Log.Error("This is final campaign");
            return;
        }
        // The chapter changes first, so that the hub is requested with the new one already
        // current.
        context.Execute(new SelectNextCampaignCommand());
        context.Execute(new RequestEnterHubCommand(null));
    }
}
