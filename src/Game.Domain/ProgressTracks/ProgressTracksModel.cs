using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.ProgressTracks;

public sealed class ProgressTracksModel(Lifetime lifetime, LookupCollection<ProgressTrackDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<ProgressTrackDef, ProgressTrackData, ProgressTrackModel>(lifetime, defs, gameData.ProgressTracks.Lookup)
{
    public new IReadOnlyList<ProgressTrackModel> Values => base.Values;
}
