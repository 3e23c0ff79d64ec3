using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Destructibles;

public sealed class DestructiblesModel(Lifetime lifetime, LookupCollection<DestructibleDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<DestructibleDef, DestructibleData, DestructibleModel>(lifetime, defs, gameData.Destructibles.Lookup);
