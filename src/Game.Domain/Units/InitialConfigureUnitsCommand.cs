/*
 * Passes the enemy tables and the lookup that UnitsModel reads to the shared base handler.
 */
namespace Game.Domain.Units;

public readonly record struct InitialConfigureUnitsCommand : ICommand;

sealed class InitialConfigureUnitsCommandHandler(LookupCollection<UnitDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureUnitsCommand, UnitDef, UnitData>(defs, gameData.Units.Lookup);
