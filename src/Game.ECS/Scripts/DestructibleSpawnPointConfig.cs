namespace Game.ECS.Scripts;

/// Where something may stand that explodes.
public sealed class DestructibleSpawnPointConfig : Component
{
    public string key;
    public bool spawned;
    public DestructibleType destructibleType;
}

public enum DestructibleType
{
    DestructibleExplosive,
}
