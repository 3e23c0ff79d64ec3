using Engine.Cameras;

namespace Game.ECS.Components.Camera;

/// A camera that shows one thing for a while.
public struct FocusCameraComponent
{
    public VirtualCamera virtualCamera;
    public Transform root;
    public float shakeAmplitudeGain;

    /// How far the view moves off its target within the offset time.
    public Vector3 dynamicOffset;

    public float offsetTime;
    public Vector3 initialOffset;

    /// Seconds since it found its target.
    public float followTime;
}

public sealed class FocusCameraProvider : Provider<FocusCameraComponent>
{
    protected override void OnInitialised() => Value.initialOffset = Value.virtualCamera.Framing?.TrackedOffset ?? Vector3.Zero;
}

public struct FocusCameraTargetMarker
{
    public Entity entity;
}

/// The camera stays for some seconds after it has lost its target.
public struct FocusCameraDelayMarker
{
    public float focusDelay;
}

/// Cameras keep this point of the entity in their picture.
public struct FocusCameraPositionComponent
{
    public Transform root;
}

public sealed class FocusCameraPositionProvider : Provider<FocusCameraPositionComponent>;
