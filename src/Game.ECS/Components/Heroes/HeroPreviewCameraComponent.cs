using Game.ECS.Scripts;

namespace Game.ECS.Components.Heroes;

/// The stages on which menus show a hero.
public struct HeroPreviewCameraComponent
{
    public HeroPreviewRoot heroStatsRoot;
    public HeroPreviewRoot missionCompletedRoot;
    public HeroPreviewRoot missionFailedRoot;
    public HeroPreviewRoot heroFirstPreviewRoot;
}

public sealed class HeroPreviewCameraProvider : Provider<HeroPreviewCameraComponent>;
