/*
 * Keeps the main camera as a singleton component, supplied by a provider.
 */
namespace Game.ECS.Components.Camera;

public struct MainCameraComponent : ISingletonComponent
{
    public Engine.Cameras.Camera camera;
}

public sealed class MainCameraProvider : Provider<MainCameraComponent>;
