using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Summons;

public sealed class SummonItemsModel(Lifetime lifetime, LookupCollection<SummonItemDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<SummonItemDef, SummonItemData, SummonItemModel>(lifetime, defs, gameData.SummonItems.Lookup)
{
    public new IReadOnlyList<SummonItemModel> Values => base.Values;
}
