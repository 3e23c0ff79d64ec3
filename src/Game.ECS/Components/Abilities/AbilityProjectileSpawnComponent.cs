namespace Game.ECS.Components.Abilities;

/// <summary>Where the projectiles of an owner's abilities start, if not at its weapon.</summary>
public struct AbilityProjectileSpawnComponent
{
    public Transform spawnPoint;
}

public sealed class AbilityProjectileSpawnProvider : Provider<AbilityProjectileSpawnComponent>;
