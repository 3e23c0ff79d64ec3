namespace Engine.Scenes;

/// <summary>A component that acts every frame, before the systems of the world.</summary>
public interface IFrameUpdate
{
    /// <summary>Runs every frame with the scaled seconds since the last one.</summary>
    void OnUpdate(float deltaTime);
}
