using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Bursts;

public sealed class BurstsModel(Lifetime lifetime, LookupCollection<BurstDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<BurstDef, BurstData, BurstModel>(lifetime, defs, gameData.Bursts.Lookup)
{
    public new IReadOnlyList<BurstModel> Values => base.Values;
}
