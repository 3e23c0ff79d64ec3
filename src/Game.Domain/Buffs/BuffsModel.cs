using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Buffs;

/// The kinds of buffs.
public sealed class BuffsModel(Lifetime lifetime, LookupCollection<BuffDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<BuffDef, BuffData, BuffModel>(lifetime, defs, gameData.Buffs.Lookup)
{
    public new IReadOnlyList<BuffModel> Values => base.Values;
}
