/*
 * Hands the burst definitions and the lookup of burst records to the shared
 * InitialConfigureCommandHandler, which does the work.
 */
namespace Game.Domain.Bursts;

public readonly record struct InitialConfigureBurstsCommand : ICommand;

sealed class InitialConfigureBurstsCommandHandler(LookupCollection<BurstDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureBurstsCommand, BurstDef, BurstData>(defs, gameData.Bursts.Lookup);
