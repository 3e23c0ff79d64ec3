/*
 * Hands the destructibles' table rows and their saved records to the shared configuring handler,
 * which does the work when the command runs.
 */
namespace Game.Domain.Destructibles;

public readonly record struct InitialConfigureDestructibleCommand : ICommand;

sealed class InitialConfigureDestructibleCommandHandler(LookupCollection<DestructibleDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureDestructibleCommand, DestructibleDef, DestructibleData>(defs, gameData.Destructibles.Lookup);
