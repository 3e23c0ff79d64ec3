namespace Game.ECS.Components.Heroes;

/// <summary>What is hidden of a hero who stands in the camera's way.</summary>
public struct SkinCullingComponent
{
    public SceneObject visualObject;
}

public sealed class SkinCullingProvider : Provider<SkinCullingComponent>;
