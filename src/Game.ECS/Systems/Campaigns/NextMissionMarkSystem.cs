using Game.Domain.Campaigns;
using Game.ECS.Components.Camera;

namespace Game.ECS.Systems.Campaigns;

/// Puts the mark that the hub's camera follows where the next mission waits.
public sealed class NextMissionMarkSystem : SystemBase
{
    [Inject] readonly CampaignsModel campaigns;
    [Inject] readonly ComponentStore<MapCameraComponent> cameras;

    public override void OnAwake()
    {
        if (campaigns.Current?.Current is not { } mission)
            return;

        foreach (var entity in World.Filter.With<MapCameraComponent>().Build())
            cameras.Get(entity).travelCamera.Follow?.Position = mission.MapPosition;
    }

    public override void OnUpdate(float deltaTime) { }
}
