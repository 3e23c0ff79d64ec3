/*
 * Pairs milestone definitions with their data in GameData through KeyedSingleInstanceModel, for
 * lookup by key.
 */
namespace Game.Domain.ProgressTracks;

public sealed class ProgressTracksModel(Lifetime lifetime, LookupCollection<ProgressTrackDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<ProgressTrackDef, ProgressTrackData, ProgressTrackModel>(lifetime, defs, gameData.ProgressTracks.Lookup);
