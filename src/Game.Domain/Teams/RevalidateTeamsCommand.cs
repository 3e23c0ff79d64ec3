using Game.Domain.Heroes;
using Velmora.UserData;

namespace Game.Domain.Teams;

/// <summary>Follows the tables after an update: teams get the size that they have now, they and the squad let go of heroes who are gone, and nobody stands in a team twice.</summary>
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
        foreach (var team in teams.Values)
            Settle(team);
    }

    // The tables may bind a place of the team to another place of the squad than before. The hero chosen for it keeps it, and moves in the squad.
    static void Settle(TeamModel team)
    {
        var chosen = new HashSet<string>();
        UdValue<string?>[] squad = [.. team.Slots.Select(static slot => slot.SquadSlot).OfType<SquadSlotModel>().Select(static slot => slot.Data.HeroGuid)];
        foreach (var slot in team.Slots)
            if (slot.Data.HeroGuid.Value is { } hero)
            {
                if (chosen.Add(hero))
                    MoveInSquad(squad, hero, slot.SquadSlot?.Data.HeroGuid);
                else
                    slot.Data.HeroGuid.Value = null;
            }
    }

    static void MoveInSquad(UdValue<string?>[] squad, string hero, UdValue<string?>? place)
    {
        var displaced = place?.Value;
        if (displaced == hero)
            displaced = null;
        else
            place?.Value = hero;
        foreach (var former in squad)
            if (former != place && former.Value == hero)
                (former.Value, displaced) = (displaced, null);
    }
}
