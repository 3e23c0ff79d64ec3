/*
 * Hands the buff definitions and the lookup of buff records to the shared
 * InitialConfigureCommandHandler, which does the work.
 */
namespace Game.Domain.Buffs;

public readonly record struct InitialConfigureBuffsCommand : ICommand;

sealed class InitialConfigureBuffsCommandHandler(LookupCollection<BuffDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureBuffsCommand, BuffDef, BuffData>(defs, gameData.Buffs.Lookup);
