/*
 * Sets the order in which the hub's systems run in a frame, by adding them to one group from top
 * to bottom. The world view, the map and its missions come first, then input, camera and movement,
 * then the heroes and enemies with their state systems, and the cleanup of the map comes last.
 * This class keeps no state and calls no system itself. Whether one system sees another's work in
 * this frame or the next depends on their places in the list, so moving a line changes timing
 * though everything still compiles.
 */
using Game.ECS.Systems.AdOffers;
using Game.ECS.Systems.Analytics;
using Game.ECS.Systems.Animations;
using Game.ECS.Systems.Camera;
using Game.ECS.Systems.Campaigns;
using Game.ECS.Systems.CustomButton;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.Heroes;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.Locations;
using Game.ECS.Systems.MapHeroBehaviour;
using Game.ECS.Systems.MapHeroes;
using Game.ECS.Systems.MapUnitBehaviour;
using Game.ECS.Systems.MapUnits;
using Game.ECS.Systems.Missions;
using Game.ECS.Systems.Movement;
using Game.ECS.Systems.Navigation;
using Game.ECS.Systems.Time;
using Game.ECS.Systems.TimeRewards;
using Game.ECS.Systems.Units;
using Game.ECS.Systems.Weapons;
using Game.ECS.Systems.WorldView;

namespace Game.ECS;

/// <summary>The systems of the hub. As in battle, a request is served in the same frame only by a system further down.</summary>
public sealed class HubSimulationInstaller : MonoInstallerBase
{
    protected override void Install(SystemsGroup group)
    {
        group.AddExistingSystem<WorldViewUpdateSystem>();

        // The map and its missions
        group.AddExistingSystem<CampaignChapterMapGenerateSystem>();
        group.AddExistingSystem<MissionPlatesSystem>();
        group.AddExistingSystem<CampaignChapterMapCullingSystem>();
        // Spawning stands before the two encounter checks and the visibility system, so a spawner
        // made in this frame can be looked at by them in the same frame.
        group.AddExistingSystem<MissionSpawnersSpawnSystem>();
        group.AddExistingSystem<MissionSpawnerEncounterCheckSystem>();
        group.AddExistingSystem<MissionSpawnerEncounterFinishCheckSystem>();
        group.AddExistingSystem<MissionSpawnerVisibilitySystem>();

        // Input and camera
        group.AddExistingSystem<PrepareInputSystem>();
        group.AddExistingSystem<TouchInputSystem>();
        group.AddExistingSystem<InputBlockSystem>();
        // The camera is updated before movement and before MapHeroCameraFollowSystem, so what
        // those change reaches it one frame later.
        group.AddExistingSystem<CameraBrainUpdateSystem>();

        // Movement
        group.AddExistingSystem<AnimationEventsSystem>();
        group.AddExistingSystem<AccelerationSystem>();
        group.AddExistingSystem<MovementSystem>();
        group.AddExistingSystem<NavMeshSyncSystem>();
        group.AddExistingSystem<ConstraintsSystem>();
        // Comes after acceleration, movement, navigation sync and constraints, so the result of
        // all four is applied in one go. The state systems stand further down: what they change
        // about movement is picked up here in the next frame.
        group.AddExistingSystem<ApplyTransformSystem>();
        group.AddExistingSystem<TiltingRotationSystem>();

        // Heroes and bosses on the stages of menus
        group.AddExistingSystem<HeroPreviewSystem>();
        // Skin activation stands before the animator, so a body switched on in this frame can be
        // animated in it.
        group.AddExistingSystem<HeroSkinActivationSystem>();
        group.AddExistingSystem<HeroAnimatorSystem>();
        group.AddExistingSystem<HeroPreviewRotationByInputSystem>();
        group.AddExistingSystem<RaidBossStageSystem>();

        // The hero on the map
        group.AddExistingSystem<MapHeroSpawnSystem>();
        group.AddExistingSystem<MapHeroCameraFollowSystem>();
        group.AddExistingSystem<MapHeroAnimatorSystem>();
        group.AddExistingSystem<MapHeroVisualRootRotationSystem>();
        group.AddExistingSystem<MapHeroSpawnStateSystem>();
        group.AddExistingSystem<MapHeroTravelStateSystem>();
        group.AddExistingSystem<MapHeroFightStateSystem>();
        group.AddExistingSystem<MapHeroVictoryStateSystem>();

        // The enemies on the map
        group.AddExistingSystem<MapUnitsSpawnSystem>();
        group.AddExistingSystem<MapUnitAnimatorSystem>();
        group.AddExistingSystem<MapUnitsRotationSystem>();
        // Stands below the hero's fight state, so a MapUnitDamageRequest raised there can be
        // served in the same frame, before the enemies' own states run.
        group.AddExistingSystem<MapUnitDamageSystem>();
        group.AddExistingSystem<MapUnitSpawnStateSystem>();
        group.AddExistingSystem<MapUnitPatrolStateSystem>();
        group.AddExistingSystem<MapUnitPatrolIdleStateSystem>();
        group.AddExistingSystem<MapUnitPatrolWalkStateSystem>();
        group.AddExistingSystem<MapUnitFightStateSystem>();
        group.AddExistingSystem<MapUnitDeadStateSystem>();

        // Finding the way
        group.AddExistingSystem<NavMeshNavigationSystem>();
        // Both navigation systems run below the movement block, so a way found here is followed
        // from the next frame on.
        group.AddExistingSystem<FlyingNavigationSystem>();

        // Weapons
        group.AddExistingSystem<WeaponMuzzleEffectSystem>();
        group.AddExistingSystem<WeaponGunnerAnimatorSystem>();

        // Held buttons, effects, and the special orders of a new day
        group.AddExistingSystem<CustomButtonSystem>();
        group.AddExistingSystem<TimedEffectsSystem>();
        group.AddExistingSystem<LifetimeSystem>();
        group.AddExistingSystem<RefreshSpecialOrdersSystem>();

        // Time rewards and offers that appear by themselves
        group.AddExistingSystem<CheckRandomlyGeneratedTimeRewardsSystem>();
        group.AddExistingSystem<TimedAdOffersUpdateSystem>();
        group.AddExistingSystem<FrameRateAnalyticsSystem>();

        // Clearing up
        group.AddExistingSystem<MapHeroCleanupSysteam>();
        // The cleanup systems close the list, so the systems above have had their turn with an
        // enemy before it goes, and a MapUnitDestroyRequest that they raise can still be served in
        // this frame.
        group.AddExistingSystem<MapUnitsCleanupSystem>();
        group.AddExistingSystem<MissionSpawnersCleanupSystem>();
    }
}
