/*
 * Leaves the set-up of the tutorial records to the base handler and adds no start values of its
 * own.
 */
namespace Game.Domain.Tutorials;

public readonly record struct InitialConfigureTutorialCommand : ICommand;

sealed class InitialConfigureTutorialCommandHandler(LookupCollection<TutorialDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureTutorialCommand, TutorialDef, TutorialData>(defs, gameData.Tutorials.Lookup);
