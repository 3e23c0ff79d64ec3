using Engine.Cameras;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Camera;

/// <summary>The camera that rides beside the heroes on their way from zone to zone.</summary>
public struct RailwayCameraComponent : ISingletonComponent
{
    public VirtualCamera camera;
    public CameraPath path;
    public Entity targetEntity;

    /// <summary>The distance to the hero's goal, in metres, at which the camera that waits there takes over.</summary>
    public float thresholdExitValue;
}

public sealed class RailwayCameraProvider : Provider<RailwayCameraComponent>
{
    protected override void OnInitialised()
    {
        Value.camera ??= Object.AllInChildren<VirtualCamera>()[0];
        Value.path ??= Object.AllInChildren<CameraPath>()[0];
    }
}

/// <summary>The hero whom that camera is to follow, and where they are going.</summary>
public struct RailwayCameraTargetMarker
{
    public Entity targetEntityId;
    public float thresholdExitValue;
    public int nextTargetPointNumber;
}

/// <summary>The part of a hero that the camera keeps in its picture.</summary>
public struct RailwayCameraTrackPoint
{
    public Transform transform;
}
