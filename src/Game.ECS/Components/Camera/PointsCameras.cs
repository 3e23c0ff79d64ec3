using Engine.Cameras;
using Game.ECS.Components.Locations;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Camera;

/// <summary>The cameras that wait where the heroes stop, by the number of the point.</summary>
public struct PointsCameras : ISingletonComponent
{
    public Dictionary<int, VirtualCamera> cameras;
}

/// <summary>Stands on the rail camera. The cameras are children of the heroes' patrol points.</summary>
public sealed class PointsCamerasProvider : Provider<PointsCameras>
{
    protected override void OnInitialised()
    {
        Value.cameras = [];
        foreach (var point in Object.Parent?.Get<LocationProvider>()?.Value.heroPatrolPointsConfig ?? [])
            if (point.Object.AllInChildren<VirtualCamera>() is [var camera, ..])
                Value.cameras.Add(point.pointNumber, camera);
    }
}
