/*
 * Pairs each mission of the current campaign with a plate made on awake, and works out the
 * progress of the plates anew in every update. Without a campaign the list stays empty. It keeps
 * the order of the campaign's Locations, which ShowProgress relies on to find the first mission
 * not yet won.
 */
using Game.Domain;
using Game.Domain.Campaigns;
using Game.Domain.Locations;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Campaigns;

/// <summary>Lays a plate for every mission on the road, and shows on them how far the player has come.</summary>
public sealed class MissionPlatesSystem : SystemBase
{
    [Inject] readonly CampaignsModel campaigns;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly SceneTree scenes;

    readonly List<(LocationModel Mission, MissionPlate Plate)> plates = [];

    public override void OnAwake()
    {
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

    void ShowProgress()
    {
        // Stays true up to and including the first mission that isn't completed. Two completed and
        // two open missions give Won, Won, Next, ToCome, with Met in third place if that one was
        // encountered. A completed mission after an open one still shows Won.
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
