namespace Game.ECS.Scripts;

/// <summary>The hero that walks over the hub's map.</summary>
public sealed class MapHeroConfig : Component
{
    public Transform projectileSpawnPoint;
    public Transform visualRoot;
}
