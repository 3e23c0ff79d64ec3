namespace Game.Domain.Bursts;

public sealed class BurstsModel(Lifetime lifetime, LookupCollection<BurstDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<BurstDef, BurstData, BurstModel>(lifetime, defs, gameData.Bursts.Lookup);
