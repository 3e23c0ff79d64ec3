using Game.Domain.Heroes;

namespace Game.Domain.Teams;

/// Follows the tables after an update: teams get the size that they have now, and they and the squad let go of heroes who are gone.
public readonly record struct RevalidateTeamsCommand : ICommand;

sealed class RevalidateTeamsCommandHandler(TeamsModel teams, HeroesModel heroes, GameData gameData)
    : ICommandHandler<RevalidateTeamsCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, RevalidateTeamsCommand command)
    {
        foreach (var team in teams.Values)
        {
            team.Data.Slots.Resize(team.MaxSize, static slot => slot.Order);
            team.Data.Slots.Lookup.Select(static slot => slot.HeroGuid).LetGoOfLost(heroes);
        }
        gameData.SquadSlots.Lookup.Select(static slot => slot.HeroGuid).LetGoOfLost(heroes);
    }
}
