namespace Game.ECS;

/// The systems of the hub.
public sealed class HubSimulationInstaller : MonoInstallerBase
{
    const string Systems = """
        WorldViewUpdateSystem
        TimedAdOffersUpdateSystem CampaignChapterMapGenerateSystem CampaignChapterMapCullingSystem MissionSpawnersSpawnSystem MissionSpawnerEncounterCheckSystem MissionSpawnerEncounterFinishCheckSystem MissionSpawnerVisibilitySystem
        PrepareInputSystem TouchInputSystem InputBlockSystem
        CameraBrainUpdateSystem
        AnimationEventsSystem AccelerationSystem MovementSystem NavMeshSyncSystem ConstraintsSystem ApplyTransformSystem TiltingRotationSystem
        HeroSkinSecondHandIkSystem HeroPreviewSystem HeroSkinActivationSystem HeroAnimatorSystem HeroAnimatorPositionFixSystem HeroPreviewRotationByInputSystem
        MapHeroSpawnSystem MapHeroCameraFollowSystem MapHeroAnimatorSystem MapHeroVisualRootRotationSystem MapHeroSpawnStateSystem MapHeroTravelStateSystem MapHeroFightStateSystem MapHeroVictoryStateSystem
        MapUnitsSpawnSystem MapUnitAnimatorSystem MapUnitsRotationSystem MapUnitDamageSystem MapUnitSpawnStateSystem MapUnitPatrolStateSystem MapUnitPatrolIdleStateSystem MapUnitPatrolWalkStateSystem MapUnitFightStateSystem MapUnitDeadStateSystem
        NavMeshNavigationSystem FlyingNavigationSystem
        WeaponMuzzleEffectSystem WeaponGunnerAnimatorSystem
        CheckRandomlyGeneratedTimeRewardsSystem CustomButtonSystem TimedEffectsSystem LifetimeSystem FrameRateAnalyticsSystem RefreshSpecialOrdersSystem
        MapHeroCleanupSysteam MapUnitsCleanupSystem MissionSpawnersCleanupSystem HeroSkinCleanupSystem
        """;

    protected override void Install(SystemsGroup group)
    {
        var types = GetType().Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(SystemBase))).ToLookup(type => type.Name);
        foreach (var type in Systems.Split().SelectMany(name => types[name]))
            group.AddSystem(group.World.GetExistingSystem(type));
    }
}
