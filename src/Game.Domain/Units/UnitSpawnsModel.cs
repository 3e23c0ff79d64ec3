namespace Game.Domain.Units;

/// All groups in which enemies come.
public sealed class UnitSpawnsModel(Lifetime lifetime, LookupCollection<UnitSpawnDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<UnitSpawnDef, UnitSpawnData, UnitSpawnModel>(lifetime, defs, gameData.UnitSpawns.Lookup);
