namespace Game.Domain.Buffs;

/// The kinds of buffs.
public sealed class BuffsModel(Lifetime lifetime, LookupCollection<BuffDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<BuffDef, BuffData, BuffModel>(lifetime, defs, gameData.Buffs.Lookup);
