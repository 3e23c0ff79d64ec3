namespace Game.ECS.Components.Heroes;

/// What is hidden of a hero who stands in the camera's way.
public struct SkinCullingComponent
{
    public SceneObject visualObject;
}

public sealed class SkinCullingProvider : Provider<SkinCullingComponent>;
