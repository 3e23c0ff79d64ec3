using Game.ECS.Systems.Camera;
using Game.ECS.Systems.Campaigns;
using Game.ECS.Systems.CustomButton;
using Game.ECS.Systems.Heroes;
using Game.ECS.Systems.Input;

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

        // Heroes on the stages of menus
        group.AddExistingSystem<TouchInputSystem>();
        group.AddExistingSystem<HeroPreviewSystem>();
        group.AddExistingSystem<HeroSkinActivationSystem>();
        group.AddExistingSystem<HeroAnimatorSystem>();
        group.AddExistingSystem<HeroPreviewRotationByInputSystem>();

        // Buttons that are held
        group.AddExistingSystem<CustomButtonSystem>();
    }
}
