using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Projectiles;

public readonly record struct InitialConfigureProjectilesCommand : ICommand;

sealed class InitialConfigureProjectilesCommandHandler(LookupCollection<ProjectileDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureProjectilesCommand, ProjectileDef, ProjectileData>(defs, gameData.Projectiles.Lookup);
