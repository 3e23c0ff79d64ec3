namespace Game.Domain.Buffs;

/// <summary>The kinds of buffs.</summary>
public sealed class BuffsModel(Lifetime lifetime, LookupCollection<BuffDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<BuffDef, BuffData, BuffModel>(lifetime, defs, gameData.Buffs.Lookup);
