/*
 * Passes the main camera's position and a fixed radius to the map's generator in each update, and
 * leaves the culling itself to the generator.
 */
using Game.ECS.Components.Camera;
using Game.ECS.Components.Campaigns;

namespace Game.ECS.Systems.Campaigns;

/// <summary>Shows only the stretch of the road that is near the camera.</summary>
public sealed class CampaignChapterMapCullingSystem : SystemBase
{
    const float CullingRadius = 30;

    SingletonFilter<MainCameraComponent> mainCamera;
    SingletonFilter<CampaignMapComponent> map;

    public override void OnAwake()
    {
        mainCamera = World.FilterSingleton<MainCameraComponent>();
        map = World.FilterSingleton<CampaignMapComponent>();
    }

    public override void OnUpdate(float deltaTime)
    {
        // Both singletons are needed, so nothing is culled while either the camera or the map is
        // missing.
        if (mainCamera.IsValid && map.IsValid)
            map.Instance.generator.UpdateCulling(mainCamera.Instance.camera.Transform.Position, CullingRadius);
    }
}
