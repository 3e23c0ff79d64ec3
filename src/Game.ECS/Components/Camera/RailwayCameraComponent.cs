using Engine.Cameras;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Camera;

/// <summary>The camera that rides beside the heroes on their way from zone to zone.</summary>
public struct RailwayCameraComponent : ISingletonComponent
{
    public VirtualCamera camera;
    public CameraPath path;
    public Entity targetEntity;

    /// <summary>So near to its goal the hero is handed over to the camera that waits there, in metres.</summary>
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

/// <summary>The hero whom that camera is to follow, and where he is going.</summary>
public struct RailwayCameraTargetMarker
{
    public Entity targetEntityId;
    public float thresholdExitValue;
    public int nextTargetPointNumber;
}

/// <summary>What the camera keeps in its picture of a hero.</summary>
public struct RailwayCameraTrackPoint
{
    public Transform transform;
}
