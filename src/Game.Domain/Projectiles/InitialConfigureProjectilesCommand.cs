/*
 * Ties the shared InitialConfigureCommandHandler to the projectile definitions and to the
 * projectile data in GameData.
 */
namespace Game.Domain.Projectiles;

public readonly record struct InitialConfigureProjectilesCommand : ICommand;

sealed class InitialConfigureProjectilesCommandHandler(LookupCollection<ProjectileDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureProjectilesCommand, ProjectileDef, ProjectileData>(defs, gameData.Projectiles.Lookup);
