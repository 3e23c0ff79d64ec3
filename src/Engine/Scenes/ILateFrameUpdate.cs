namespace Engine.Scenes;

/// <summary>A component that acts after the interface has been laid out and before cameras and world views follow.</summary>
public interface ILateFrameUpdate
{
    /// <summary>Runs late in every frame with the scaled seconds since the last one.</summary>
    void OnLateUpdate(float deltaTime);
}
