using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Units;

/// All groups in which enemies come.
public sealed class UnitSpawnsModel(Lifetime lifetime, LookupCollection<UnitSpawnDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<UnitSpawnDef, UnitSpawnData, UnitSpawnModel>(lifetime, defs, gameData.UnitSpawns.Lookup)
{
    public new IReadOnlyList<UnitSpawnModel> Values => base.Values;
}
