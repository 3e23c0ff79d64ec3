using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Projectiles;

public sealed class ProjectilesModel(Lifetime lifetime, LookupCollection<ProjectileDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<ProjectileDef, ProjectileData, ProjectileModel>(lifetime, defs, gameData.Projectiles.Lookup);
