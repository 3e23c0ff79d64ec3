using Game.ECS.Scripts;

namespace Game.ECS.Components.Heroes;

/// <summary>The stages on which menus show a hero.</summary>
public struct HeroPreviewCameraComponent
{
    public HeroPreviewRoot heroStatsRoot;
    public HeroPreviewRoot missionCompletedRoot;
    public HeroPreviewRoot missionFailedRoot;
    public HeroPreviewRoot heroFirstPreviewRoot;
}

public sealed class HeroPreviewCameraProvider : Provider<HeroPreviewCameraComponent>;
