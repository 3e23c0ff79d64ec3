namespace Game.ECS.Scripts;

/// The hero that walks over the hub's map.
public sealed class MapHeroConfig : Component
{
    public Transform projectileSpawnPoint;
    public Transform visualRoot;
}
