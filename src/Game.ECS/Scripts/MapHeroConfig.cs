using Engine.Cameras;

namespace Game.ECS.Scripts;

/// The hero that walks over the hub's map.
public sealed class MapHeroConfig : Component
{
    public VirtualCamera travelCamera;
    public VirtualCamera fightCamera;
    public Transform projectileSpawnPoint;
    public Transform visualRoot;
}
