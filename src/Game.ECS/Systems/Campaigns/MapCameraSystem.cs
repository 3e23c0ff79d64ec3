/*
 * Places each map camera once, on awake, and leaves it where it is when there is no current
 * mission.
 */
using Game.Domain.Campaigns;
using Game.ECS.Components.Camera;

namespace Game.ECS.Systems.Campaigns;

/// Puts the hub's camera over the mission that comes next.
public sealed class MapCameraSystem : SystemBase
{
    [Inject] readonly CampaignsModel campaigns;
    [Inject] readonly ComponentStore<MapCameraComponent> cameras;

    public override void OnAwake()
    {
        if (campaigns.Current?.Current is not { } mission)
            return;

        foreach (var entity in World.Filter.With<MapCameraComponent>().Build())
        {
            var camera = cameras.Get(entity).travelCamera;
            // The mission's X is dropped, so the camera doesn't shift sideways: a mission at (3,
            // 0, 40) with offset (0, 10, -5) gives (0, 10, 35).
            camera.Transform.Position = mission.MapPosition with { X = 0 } + camera.FollowOffset;
        }
    }

    public override void OnUpdate(float deltaTime) { }
}
