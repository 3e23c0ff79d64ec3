namespace Game.Domain.Summons;

public sealed class SummonItemsModel(Lifetime lifetime, LookupCollection<SummonItemDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<SummonItemDef, SummonItemData, SummonItemModel>(lifetime, defs, gameData.SummonItems.Lookup);
