using Game.ECS.Systems.Camera;
using Game.ECS.Systems.Campaigns;
using Game.ECS.Systems.CustomButton;

namespace Game.ECS;

/// The systems of the hub.
public sealed class HubSimulationInstaller : MonoInstallerBase
{
    protected override void Install(SystemsGroup group)
    {
        // The map
        group.AddExistingSystem<CampaignChapterMapGenerateSystem>();
        group.AddExistingSystem<NextMissionMarkSystem>();
        group.AddExistingSystem<CampaignChapterMapCullingSystem>();
        group.AddExistingSystem<CameraBrainUpdateSystem>();

        // Buttons that are held
        group.AddExistingSystem<CustomButtonSystem>();
    }
}
