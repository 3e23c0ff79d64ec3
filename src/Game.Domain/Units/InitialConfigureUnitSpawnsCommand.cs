/*
 * Passes the group tables and the lookup that UnitSpawnsModel reads to the base handler, which
 * does the work.
 */
namespace Game.Domain.Units;

public readonly record struct InitialConfigureUnitSpawnsCommand : ICommand;

sealed class InitialConfigureUnitSpawnsCommandHandler(LookupCollection<UnitSpawnDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureUnitSpawnsCommand, UnitSpawnDef, UnitSpawnData>(defs, gameData.UnitSpawns.Lookup);
