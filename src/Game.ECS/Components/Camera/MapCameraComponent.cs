using Engine.Cameras;

namespace Game.ECS.Components.Camera;

/// <summary>The cameras of the hub's map: on the way, and in a fight.</summary>
public struct MapCameraComponent : ISingletonComponent
{
    public VirtualCamera travelCamera;
    public VirtualCamera fightCamera;
}

public sealed class MapCameraProvider : Provider<MapCameraComponent>;
