/*
 * Sets up the saved records of teams through the shared base handler, then sizes their slots and
 * fills them with the row's initial heroes.
 */
using Game.Domain.Heroes;

namespace Game.Domain.Teams;

public readonly record struct InitialConfigureTeamsCommand : ICommand;

sealed class InitialConfigureTeamsCommandHandler(LookupCollection<TeamDef> defs, GameData gameData, HeroesModel heroes)
    : InitialConfigureCommandHandler<InitialConfigureTeamsCommand, TeamDef, TeamData>(defs, gameData.Teams.Lookup)
{
    protected override void SetUp(TeamDef def, TeamData record)
    {
        record.Slots.Resize(def.maxSize, static slot => slot.Order);
        // Zip stops at the shorter side: with three slots and two heroes the third slot is not
        // assigned. A hero who isn't found leaves null.
        foreach (var (slot, heroKey) in record.Slots.Lookup.Zip(def.initialHeroes))
            slot.HeroGuid.Value = heroes.GetByKey(heroKey)?.Guid;
    }
}
