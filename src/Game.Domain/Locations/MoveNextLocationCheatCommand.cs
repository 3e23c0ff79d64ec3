using Game.Domain.Campaigns;

namespace Game.Domain.Locations;

/// <summary>Wins the mission that the player has met on the map.</summary>
public readonly record struct MoveNextLocationCheatCommand : ICommand;

sealed class MoveNextLocationCheatCommandHandler(CampaignsModel campaigns) : ICommandHandler<MoveNextLocationCheatCommand>
{
    public void Execute(CommandContext context, MoveNextLocationCheatCommand command)
    {
        if (campaigns.Current?.Current is { IsEncountered: true } mission)
            context.Execute(new CompleteLocationCommand(mission.Key));
    }
}
