using Engine.Hosting;
using Game.Domain;
using Game.Domain.Campaigns;
using Game.Domain.Locations;
using Game.ECS.Components.Camera;
using Game.ECS.Events;
using Game.ECS.Scripts;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.ECS.Systems.Campaigns;

/// Lays a plate for every mission on the road, and shows on them how far the player has come. A tap on one further up tells when it opens.
public sealed class MissionPlatesSystem(GameHost host) : SystemBase
{
    // How far a finger may be from the middle of a plate, in units of the interface.
    const float Reach = 70;

    [Inject] readonly CampaignsModel campaigns;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly SceneTree scenes;
    [Inject] readonly EventChannel<AlertNotificationEvent> alerts;

    readonly List<(LocationModel Mission, MissionPlate Plate)> plates = [];
    SingletonFilter<MainCameraComponent> mainCamera;

    public override void OnAwake()
    {
        mainCamera = World.FilterSingleton<MainCameraComponent>();
        foreach (var mission in campaigns.Current?.Locations ?? [])
        {
            var prefab = prefabs.Get(mission.HasBoss ? CoreConstants.Prefabs.BOSS_MISSION_PLATE : CoreConstants.Prefabs.MISSION_PLATE);
            var plate = prefab.Instantiate(mission.MapPosition, Quaternion.Identity, scenes.ActiveScene).Get<MissionPlate>()!;
            plate.SetNumber(mission.LevelNumber);
            plates.Add((mission, plate));
        }
        ShowProgress();
    }

    public override void OnUpdate(float deltaTime) => ShowProgress();

    // The plates themselves go with the scene.
    public override void Dispose() => plates.Clear();

    /// The player touched the map, at a place in units of the interface.
    public void Touch(Vector2 place)
    {
        if (!mainCamera.IsValid)
            return;
        foreach (var (mission, plate) in plates)
        {
            if (plate.Progress != MissionProgress.ToCome)
                continue;
            var seen = mainCamera.Instance.camera.WorldToScreen(plate.Transform.Position, host.Canvas.ScreenSize);
            if (seen.Z <= 0 || Vector2.Distance(host.Canvas.FromScreen(new Vector2(seen.X, seen.Y)), place) > Reach)
                continue;
            alerts.NextFrame(AlertNotificationEvent.Refusal(UNLOCK_AT_MISSION, mission.LevelNumber - 1));
            return;
        }
    }

    void ShowProgress()
    {
        var isNext = true;
        foreach (var (mission, plate) in plates)
        {
            plate.Progress = mission switch
            {
                { IsCompletedAtMap: true } => MissionProgress.Won,
                _ when !isNext => MissionProgress.ToCome,
                { IsEncountered: true } => MissionProgress.Met,
                _ => MissionProgress.Next,
            };
            isNext &= mission.IsCompletedAtMap;
        }
    }
}
