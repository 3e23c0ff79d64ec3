namespace Game.ECS.Components.Abilities;

/// Where the projectiles of an owner's abilities start, if not at its weapon.
public struct AbilityProjectileSpawnComponent
{
    public Transform spawnPoint;
}

public sealed class AbilityProjectileSpawnProvider : Provider<AbilityProjectileSpawnComponent>;
