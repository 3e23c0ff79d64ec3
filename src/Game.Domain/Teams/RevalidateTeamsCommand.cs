using Game.Domain.Heroes;
using Velmora;

namespace Game.Domain.Teams;

/// Follows the tables after an update: teams get the size that they have now and let go of heroes that are gone.
public readonly record struct RevalidateTeamsCommand : ICommand;

sealed class RevalidateTeamsCommandHandler(TeamsModel teams, HeroesModel heroes) : ICommandHandler<RevalidateTeamsCommand>
{
    public void Execute(CommandContext context, RevalidateTeamsCommand command)
    {
        foreach (var team in teams.Values)
        {
            team.Data.Resize(team.MaxSize);
            foreach (var slot in team.Data.Slots.Lookup)
                if (slot.HeroGuid.Value is { } guid && !heroes.TryGetByGuid(guid, out _))
                    slot.HeroGuid.Value = null;
        }
    }
}
