/*
 * Pairs projectile definitions with their data in GameData through KeyedSingleInstanceModel.
 */
namespace Game.Domain.Projectiles;

public sealed class ProjectilesModel(Lifetime lifetime, LookupCollection<ProjectileDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<ProjectileDef, ProjectileData, ProjectileModel>(lifetime, defs, gameData.Projectiles.Lookup);
