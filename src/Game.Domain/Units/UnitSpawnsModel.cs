namespace Game.Domain.Units;

/// <summary>All groups in which enemies come.</summary>
public sealed class UnitSpawnsModel(Lifetime lifetime, LookupCollection<UnitSpawnDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<UnitSpawnDef, UnitSpawnData, UnitSpawnModel>(lifetime, defs, gameData.UnitSpawns.Lookup);
