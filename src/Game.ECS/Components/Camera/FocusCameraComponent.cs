using Engine.Cameras;

namespace Game.ECS.Components.Camera;

/// <summary>A camera that shows one thing for a while.</summary>
public struct FocusCameraComponent
{
    public VirtualCamera virtualCamera;
    public Transform root;
    public float shakeAmplitudeGain;

    /// <summary>How far the view moves off its target within the offset time.</summary>
    public Vector3 dynamicOffset;

    public float offsetTime;
    public Vector3 initialOffset;

    /// <summary>Seconds since it found its target.</summary>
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

/// <summary>The camera stays for some seconds after it has lost its target.</summary>
public struct FocusCameraDelayMarker
{
    public float focusDelay;
}

/// <summary>Cameras keep this point of the entity in their picture.</summary>
public struct FocusCameraPositionComponent
{
    public Transform root;
}

public sealed class FocusCameraPositionProvider : Provider<FocusCameraPositionComponent>;
