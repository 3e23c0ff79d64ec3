namespace Game.ECS.Systems.Heroes;

/// Puts a hero on one of the small stages that menus show, and takes it down again.
public sealed class HeroPreviewSystem : SystemBase
{
    public const float HERO_SCALE_MULTIPLIER = 0.9f;

    public enum PreviewRootType
    {
        MissionCompletedView,
        MissionFailedView,
    }

    public override void OnAwake() { }

    public override void OnUpdate(float deltaTime) { }

    public string GetSelectedHeroGuid() => "";

    public void InitializePreview(string heroGuid, PreviewRootType previewRootType, float heroScaleMultiplier = HERO_SCALE_MULTIPLIER) { }

    public void CleanupPreview(string heroGuid) { }
}
