namespace Game.ECS.Components.Camera;

/// <summary>On a hero whose cameras shake.</summary>
public struct CameraShakeComponent
{
    public float amplitude;

    /// <summary>Seconds left.</summary>
    public float duration;
}
