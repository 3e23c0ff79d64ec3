/*
 * Declares the command that sets up cutscene data; the base handler does the work from definitions
 * and saved entries.
 */
namespace Game.Domain.Cutscenes;

public readonly record struct InitialConfigureCutscenesCommand : ICommand;

sealed class InitialConfigureCutscenesCommandHandler(LookupCollection<CutsceneDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureCutscenesCommand, CutsceneDef, CutsceneData>(defs, gameData.Cutscenes.Lookup);
