namespace Game.ECS.Components.Camera;

/// On a hero whose cameras shake.
public struct CameraShakeComponent
{
    public float amplitude;

    /// Seconds left.
    public float duration;
}
