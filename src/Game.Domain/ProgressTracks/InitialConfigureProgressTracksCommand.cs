/*
 * Ties the shared InitialConfigureCommandHandler to the milestone definitions and to the data in
 * GameData that holds their traced flags.
 */
namespace Game.Domain.ProgressTracks;

public readonly record struct InitialConfigureProgressTracksCommand : ICommand;

sealed class InitialConfigureProgressTracksCommandHandler(LookupCollection<ProgressTrackDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureProgressTracksCommand, ProgressTrackDef, ProgressTrackData>(defs, gameData.ProgressTracks.Lookup);
