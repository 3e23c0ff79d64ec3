namespace Game.ECS.Scripts;

/// <summary>Where something may stand that explodes.</summary>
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
