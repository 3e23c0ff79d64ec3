/*
 * Puts the systems of a battle into one list, which is the order in which they run within a frame.
 * Install passes only types, so the place of a line is what it decides. The list leads from the
 * street, cameras and input through movement, abilities, projectiles and weapons to heroes,
 * enemies, buffs and destructibles, and ends with screen data, effects, time and clearing up. What
 * a system hands down the list can arrive in the same frame; what it hands up waits for the next.
 * Moving a line can therefore shift an effect by a frame, and the compiler won't notice.
 */
using Game.ECS.Systems.Abilities;
using Game.ECS.Systems.Aiming;
using Game.ECS.Systems.Analytics;
using Game.ECS.Systems.Animations;
using Game.ECS.Systems.Buffs;
using Game.ECS.Systems.Camera;
using Game.ECS.Systems.Destructibles;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.HeroBehaviour;
using Game.ECS.Systems.Heroes;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.Locations;
using Game.ECS.Systems.Movement;
using Game.ECS.Systems.Navigation;
using Game.ECS.Systems.Patrol;
using Game.ECS.Systems.Projectiles;
using Game.ECS.Systems.Time;
using Game.ECS.Systems.Tutorials;
using Game.ECS.Systems.UnitBehaviour;
using Game.ECS.Systems.Units;
using Game.ECS.Systems.Weapons;
using Game.ECS.Systems.WorldView;

namespace Game.ECS;

/// <summary>The systems of a battle. Their order is part of the rules: a request is served in the same frame only by a system further down.</summary>
public sealed class SimulationInstaller : MonoInstallerBase
{
    /// <summary>
    /// A new system belongs below those whose requests it serves and above those who serve its own.
    /// Where both can't be had, one of the two links takes a frame longer.
    /// </summary>
    protected override void Install(SystemsGroup group)
    {
        // The street and its time
        group.AddExistingSystem<LocationGenerateSystem>();
        group.AddExistingSystem<UpdateLocationTimerSystem>();
        group.AddExistingSystem<LocationTimeSystem>();
        group.AddExistingSystem<LocationStealthPuzzleTimeSystem>();
        // AlarmSignalSystem stands far below, so anything it changes in one frame is seen here in
        // the next.
        group.AddExistingSystem<LocationAlarmRaisedCheckSystem>();

        // Cameras, and then what is placed by them
        group.AddExistingSystem<FocusCameraSystem>();
        // The cameras run ahead of input, aiming and projectiles. A camera request from further
        // down, be it from ProjectileCameraFocusSystem or HeroCameraSwitchSystem, has to wait for
        // the next frame.
        group.AddExistingSystem<CameraBrainUpdateSystem>();
        group.AddExistingSystem<WorldPointersDynamicDataSystem>();
        // Has to stay below CameraBrainUpdateSystem, or things would be placed by the camera of
        // the last frame and trail behind the picture.
        group.AddExistingSystem<WorldViewUpdateSystem>();
        group.AddExistingSystem<CameraShakeSystem>();
        group.AddExistingSystem<RailwayCameraSystem>();

        // Input
        group.AddExistingSystem<PrepareInputSystem>();
        group.AddExistingSystem<TouchInputSystem>();
        // The input part is finished before the hero systems further down that aim and charge from
        // input, so they can work with the touch of this very frame.
        group.AddExistingSystem<InputBlockSystem>();

        // Movement
        group.AddExistingSystem<AnimationEventsSystem>();
        group.AddExistingSystem<AccelerationSystem>();
        group.AddExistingSystem<MovementSystem>();
        group.AddExistingSystem<NavMeshSyncSystem>();
        group.AddExistingSystem<ConstraintsSystem>();
        // Follows movement, navigation sync and constraints, so that it can apply the outcome of
        // all three. A system that corrects a position for this frame belongs above this line.
        group.AddExistingSystem<ApplyTransformSystem>();
        group.AddExistingSystem<TiltingRotationSystem>();

        // Abilities that answer to what happened in the last frame. Shots are counted first, otherwise "every third shot" would come with the fourth
        group.AddExistingSystem<HeroWeaponShotCountSystem>();
        // If the third shot falls in frame 10, the line above counts it in frame 11 and this one
        // can answer at once. With the two swapped, this one would still find a count of 2.
        group.AddExistingSystem<AbilityReactOnShotSystem>();
        // The reactions look back at weapons, projectiles, heroes and buffs, which all run further
        // down, but stand above the abilities. So a hit in frame 10 is answered in frame 11, and
        // the cast it leads to can still go through in frame 11.
        group.AddExistingSystem<AbilityReactOnShotHitSystem>();
        group.AddExistingSystem<AbilityReactOnHeroDamageSystem>();
        group.AddExistingSystem<AbilityReactOnOutOfAmmoSystem>();
        group.AddExistingSystem<AbilityReactOnCooldownSystem>();
        group.AddExistingSystem<AbilityReactOnLethalDamageSystem>();
        group.AddExistingSystem<AbilityReactOnActiveCastSystem>();
        group.AddExistingSystem<AbilityReactOnDeathSystem>();
        group.AddExistingSystem<AbilityReactOnBarricadeDestroyedSystem>();
        group.AddExistingSystem<AbilityReactOnBarricadeRepairedSystem>();
        group.AddExistingSystem<AbilityReactOnBouncesCountSystem>();
        group.AddExistingSystem<AbilityReactOnBuffExpiredSystem>();
        group.AddExistingSystem<AbilityReactModifyShotSystem>();
        group.AddExistingSystem<AbilityReactOnProjectileDestroyedSystem>();
        group.AddExistingSystem<AbilityReactOnUnitDeathSystem>();
        group.AddExistingSystem<AbilityReactOnJumpFinishSystem>();
        // Directly above AbilityCastInterruptSystem, so that an interruption asked for here can
        // take hold before anything is cast in this frame.
        group.AddExistingSystem<AbilityInterruptOnUnitDeathSystem>();

        // Abilities
        group.AddExistingSystem<AbilityCastInterruptSystem>();
        group.AddExistingSystem<AbilityTargetSystem>();
        group.AddExistingSystem<AbilityCooldownSystem>();
        group.AddExistingSystem<AbilitiesSystem>();
        group.AddExistingSystem<AbilityCastSystem>();
        group.AddExistingSystem<AbilityExecuteSystem>();
        // AbilitiesSystem publishes a spawn request for each ability of a new owner and stands
        // above, so the abilities can appear in the same frame. They have then missed the target,
        // cooldown and cast systems, which take them up in the next one. Taking abilities away
        // doesn't depend on this order, since AbilitiesSystem calls Despawn on this system
        // directly.
        group.AddExistingSystem<AbilitySpawnSystem>();
        group.AddExistingSystem<AbilityWaitExecuteSystem>();

        // Projectiles
        group.AddExistingSystem<ProjectileKillCameraSlowdownSystem>();
        group.AddExistingSystem<ProjectileBounceSystem>();
        group.AddExistingSystem<ProjectileCheckReachedSystem>();
        group.AddExistingSystem<ProjectileMoveSystem>();
        group.AddExistingSystem<ProjectileSpeedSystem>();
        group.AddExistingSystem<ProjectileProcessSystem>();
        group.AddExistingSystem<ProjectileImpactEffectSystem>();
        // Stands below ProjectileMoveSystem, so a new projectile spends its first frame where it
        // was spawned. One asked for by an ability in frame 10 can spawn in 10 and move in 11; one
        // asked for by a weapon, further down, spawns in 11 and moves in 12.
        group.AddExistingSystem<ProjectileSpawnSystem>();
        group.AddExistingSystem<ProjectileCameraFocusSystem>();
        // Last of its part, so that impact and camera systems can still find a projectile in the
        // frame in which it ends.
        group.AddExistingSystem<ProjectilesDisposeSystem>();

        // Weapons
        group.AddExistingSystem<HeroWeaponTargetDetectSystem>();
        group.AddExistingSystem<WeaponMuzzleEffectSystem>();
        group.AddExistingSystem<WeaponAmmoCheckSystem>();
        group.AddExistingSystem<WeaponSystem>();
        group.AddExistingSystem<WeaponDelaySystem>();
        group.AddExistingSystem<WeaponChargeSystem>();
        group.AddExistingSystem<WeaponShotSystem>();
        // Shaking, recoil and shells come after WeaponShotSystem and can answer a shot in the
        // frame in which it is fired.
        group.AddExistingSystem<WeaponShakingSystem>();
        group.AddExistingSystem<WeaponRecoilSystem>();
        group.AddExistingSystem<WeaponShellsEffectSystem>();

        // Heroes
        group.AddExistingSystem<HeroInvulnerabilitySystem>();
        group.AddExistingSystem<HeroKillCameraSystem>();
        group.AddExistingSystem<HeroesTeamStartSpawnSystem>();
        // Below the system for the team's start, whose heroes can so be spawned at once, and above
        // the skins, which need a hero to be put on.
        group.AddExistingSystem<HeroesSpawnSystem>();
        group.AddExistingSystem<HeroSkinActivationSystem>();
        group.AddExistingSystem<HeroAimToggleSystem>();
        group.AddExistingSystem<HeroAimCheckSystem>();
        group.AddExistingSystem<HeroTransitionSystem>();
        group.AddExistingSystem<HeroAutoAimInputSystem>();
        group.AddExistingSystem<HeroPointingSystem>();
        group.AddExistingSystem<HeroAimFromInputSystem>();
        group.AddExistingSystem<HeroBreathSystem>();
        group.AddExistingSystem<HeroWeaponChargeFromInputSystem>();
        group.AddExistingSystem<HeroAimTargetMoveSystem>();
        group.AddExistingSystem<AimTargetZoomSystem>();
        // Projectiles have run by now, so their hits can count in this frame. A hit is handled
        // before a healing of the same frame; swapped, the healing could save a hero whom the hit
        // would have brought down.
        group.AddExistingSystem<HeroDamageSystem>();
        group.AddExistingSystem<HeroHealSystem>();
        group.AddExistingSystem<HeroApplySystem>();
        group.AddExistingSystem<HeroCameraSwitchSystem>();
        group.AddExistingSystem<HeroAnimatorSystem>();
        group.AddExistingSystem<HeroReactionSystem>();
        group.AddExistingSystem<HeroVisibilitySystem>();
        group.AddExistingSystem<HeroHighlightSystem>();
        group.AddExistingSystem<HeroAimLockFindTargetSystem>();
        group.AddExistingSystem<HeroAimLockApplySystem>();
        group.AddExistingSystem<HeroBarricadeVisualStateSystem>();
        group.AddExistingSystem<HeroSwitchAutoCoverSystem>();
        group.AddExistingSystem<HeroUpdateAutoAimStateSystem>();
        group.AddExistingSystem<HeroAbilityAutoCastSystem>();
        group.AddExistingSystem<HeroAimTargetCheckSystem>();
        group.AddExistingSystem<HeroAutoAimTargetingSystem>();
        group.AddExistingSystem<HeroPreviewSystem>();
        group.AddExistingSystem<HeroAimActivateCheckSystem>();
        group.AddExistingSystem<HeroShotHitOnUnitDamageSystem>();
        group.AddExistingSystem<HeroAbilityOnTargetAimLineSystem>();
        group.AddExistingSystem<HeroReviveSystem>();
        group.AddExistingSystem<HeroForceFieldSystem>();
        group.AddExistingSystem<HeroLowestHealthCheckSystem>();
        group.AddExistingSystem<HeroHealingDamageSystem>();
        group.AddExistingSystem<HeroRepairBarricadeSystem>();
        group.AddExistingSystem<HeroReloadByDemandSystem>();
        group.AddExistingSystem<HeroDamageDeflectSystem>();
        group.AddExistingSystem<HeroHealthRegenSystem>();
        group.AddExistingSystem<HeroSkillCastZoomSystem>();

        // What each hero is doing
        group.AddExistingSystem<HeroCheckStartPatrolSystem>();
        group.AddExistingSystem<HeroCoverReloadingStateSystem>();
        group.AddExistingSystem<HeroCoverIdleStateSystem>();
        // A change to a state further down the list can be taken up in the same frame, one to a
        // state further up only in the next. From cover to aiming is thus immediate, while the way
        // back takes a frame.
        group.AddExistingSystem<HeroCoverStateSystem>();
        group.AddExistingSystem<HeroAimingStateSystem>();
        group.AddExistingSystem<HeroSkillOnTargetStateSystem>();
        group.AddExistingSystem<HeroSkillIdleStateSystem>();
        group.AddExistingSystem<HeroDeadStateSystem>();
        group.AddExistingSystem<HeroPreparePatrolMoveStateSystem>();
        group.AddExistingSystem<HeroPatrolMoveStateSystem>();
        group.AddExistingSystem<HeroEndPatrolMoveStateSystem>();
        group.AddExistingSystem<HeroAimingAnimationStateSystem>();

        // What each enemy is doing
        group.AddExistingSystem<UnitDeadStateSystem>();
        // UnitDeadStateSystem stands above the other states, so an enemy that UnitsDamageSystem
        // brought down in the last frame is treated as dead before another state can act for it.
        group.AddExistingSystem<UnitSpawnStateSystem>();
        group.AddExistingSystem<UnitSpawnFlyingStateSystem>();
        group.AddExistingSystem<UnitWaitTargetStateSystem>();
        group.AddExistingSystem<UnitMoveStateSystem>();
        group.AddExistingSystem<UnitPatrolMoveStateSystem>();
        group.AddExistingSystem<UnitCombatStateSystem>();
        group.AddExistingSystem<UnitStepOutSystem>();
        group.AddExistingSystem<UnitsApplySystem>();
        group.AddExistingSystem<UnitCombatDodgeStateSystem>();
        group.AddExistingSystem<UnitFollowTargetStateSystem>();
        group.AddExistingSystem<UnitCombatSkillIdleStateSystem>();
        group.AddExistingSystem<UnitCombatSkillAtTargetSystem>();
        group.AddExistingSystem<UnitCombatPrepareJumpStateSystem>();
        group.AddExistingSystem<UnitCombatJumpStateSystem>();
        group.AddExistingSystem<UnitCombatTeleportSystem>();
        group.AddExistingSystem<UnitPatrolIdleStateSystem>();
        group.AddExistingSystem<UnitSearchEnemyStateSystem>();
        group.AddExistingSystem<UnitSpecialOrderReviveSystem>();

        // Enemies
        group.AddExistingSystem<UnitVisibilitySystem>();
        group.AddExistingSystem<WarmUpSystem>();
        group.AddExistingSystem<UnitsGeneratingSystem>();
        group.AddExistingSystem<UnitsStealthMissionSpawnSystem>();
        // Those who ask for enemies stand above, so their requests can be served at once. The
        // state systems have already run, so a new enemy begins to act in the next frame.
        group.AddExistingSystem<UnitsSpawnSystem>();
        group.AddExistingSystem<UnitsDamageSystem>();
        group.AddExistingSystem<UnitRotationSystem>();
        group.AddExistingSystem<UnitAnimatorSystem>();
        group.AddExistingSystem<UnitCoverCheckSystem>();
        group.AddExistingSystem<UnitAnimateOnDamagedSystem>();
        group.AddExistingSystem<UnitAnimateOnShootSystem>();
        group.AddExistingSystem<UnitNearestToShootPointerSystem>();
        group.AddExistingSystem<UnitAimLockImmunitySystem>();
        group.AddExistingSystem<UnitFollowTargetVisualSystem>();
        group.AddExistingSystem<UnitHealSystem>();
        group.AddExistingSystem<UnitIntroSystem>();
        group.AddExistingSystem<UnitReviveSystem>();
        group.AddExistingSystem<UnitAllowShootCheckSystem>();
        group.AddExistingSystem<UnitWeaponAutoChargeSystem>();
        group.AddExistingSystem<UnitWeaponReloadSystem>();
        group.AddExistingSystem<UnitFindTargetSystem>();
        // Permission to shoot and the target are both settled above, so an enemy can fire at a
        // target found in this frame.
        group.AddExistingSystem<UnitWeaponFireSystem>();
        group.AddExistingSystem<UnitWeaponVisualRootSystem>();
        group.AddExistingSystem<UnitAllowCastCheckSystem>();
        group.AddExistingSystem<UnitChildAliveCheckSystem>();
        group.AddExistingSystem<UnitWearSystem>();
        group.AddExistingSystem<UnitCriticalPointVisibilitySystem>();
        group.AddExistingSystem<UnitCriticalPointDynamicDataSystem>();

        // What the enemies notice, and whom the alarm reaches
        group.AddExistingSystem<UnitsFieldOfViewSystem>();
        group.AddExistingSystem<RemoveUnitFromPatrolZoneSystem>();
        // From the field of view down to UnitsTriggerSystem this is one chain: see, detect,
        // trigger. In this order an enemy can be roused in the frame in which it sees somebody;
        // each link moved above the one before it would cost a frame.
        group.AddExistingSystem<UnitsCheckEnemyDetectedSystem>();
        group.AddExistingSystem<UnitsTriggerOnEnemyDetectedSystem>();
        group.AddExistingSystem<UnitsShouldBeTriggeredSystem>();
        group.AddExistingSystem<UnitsTriggerSystem>();
        group.AddExistingSystem<UnitPatrolCurrentZoneCheckSystem>();
        group.AddExistingSystem<UnitHealthBarVisibilitySystem>();
        group.AddExistingSystem<UnitFieldOfViewVisualSystem>();
        group.AddExistingSystem<AlarmSignalSystem>();

        // Buffs
        group.AddExistingSystem<BuffDurationSystem>();
        group.AddExistingSystem<BuffEffectSystem>();
        group.AddExistingSystem<BuffCancelOnUnitDeathSystem>();
        group.AddExistingSystem<BuffCancelOnHeroDeathSystem>();
        group.AddExistingSystem<BuffCancelOnReloadSystem>();
        group.AddExistingSystem<BuffCancelOnShootSystem>();
        // The cancelling systems stand above, so a buff that ends through death, reload or a shot
        // can be gone before BuffExecuteSystem would apply it again.
        group.AddExistingSystem<BuffsSystem>();
        group.AddExistingSystem<BuffExecuteSystem>();
        group.AddExistingSystem<BuffCollectDamageSystem>();
        group.AddExistingSystem<BuffStackEffectSystem>();

        // What can be shot to pieces
        group.AddExistingSystem<DestructibleStartSpawnSystem>();
        group.AddExistingSystem<DestructibleSpawnSystem>();
        group.AddExistingSystem<DestructiblesDamageSystem>();
        group.AddExistingSystem<DestructibleFallSystem>();
        group.AddExistingSystem<DestructibleProjectileOnDestroySystem>();
        group.AddExistingSystem<DestructibleDestroySystem>();
        group.AddExistingSystem<DestructibleProjectileDynamicDataSystem>();
        // Below DestructibleDestroySystem, to answer a destruction in the same frame. The damage
        // systems are all further up, so a chain of explosions advances by one link a frame: three
        // things side by side go in frames 10, 11 and 12.
        group.AddExistingSystem<DestructibleExplodeOnDestroySystem>();
        group.AddExistingSystem<DestructibleInvulnerabilitySystem>();

        // Finding the way
        group.AddExistingSystem<NavMeshNavigationSystem>();
        // Movement stands far above, so a way found here is walked from the next frame on.
        group.AddExistingSystem<FlyingNavigationSystem>();

        // What a battle teaches
        group.AddExistingSystem<TutorialAlertNotificationSystem>();
        group.AddExistingSystem<TutorialStealthShootingCheckSystem>();
        group.AddExistingSystem<TutorialShootingCheckSystem>();
        group.AddExistingSystem<TutorialThrowGrenadeSystem>();
        // SlowMotionSystem is further down and can still serve a request from here in this frame.
        group.AddExistingSystem<TutorialStopSlowMotionOnCoverSystem>();
        group.AddExistingSystem<TutorialUseAbilityCheckSystem>();
        group.AddExistingSystem<TutorialAutoCastSystem>();
        group.AddExistingSystem<TutorialPuzzleCheckSystem>();

        // What the screen shows over the street
        group.AddExistingSystem<AimTargetDynamicDataSystem>();
        // Screen data is gathered after damage, healing and buffs, so that the bars show the
        // values of this frame. Higher up they would lag by one.
        group.AddExistingSystem<ValueEffectUiDynamicDataSystem>();
        group.AddExistingSystem<UnitHealthBarDynamicDataSystem>();
        group.AddExistingSystem<HeroBarricadeHealthBarDynamicDataSystem>();
        group.AddExistingSystem<HeroStatusBarDynamicDataSystem>();
        group.AddExistingSystem<UnitRaidBossStatusBarDynamicDataSystem>();
        group.AddExistingSystem<ScreenEffectUiDynamicDataSystem>();
        group.AddExistingSystem<HeroCastAbilityDynamicDataSystem>();
        group.AddExistingSystem<UnitAttentionStatusBarDynamicDataSystem>();
        group.AddExistingSystem<UnitAlarmSignDynamicDataSystem>();

        // Effects and sound
        group.AddExistingSystem<TimedEffectsSystem>();
        group.AddExistingSystem<TimedRayEffectsSystem>();
        group.AddExistingSystem<OutlineEffectSystem>();
        group.AddExistingSystem<SkinMaterialEffectSystem>();
        group.AddExistingSystem<UnitLookSystem>();
        group.AddExistingSystem<SoundWeaponShotSystem>();
        group.AddExistingSystem<BattleMusicSystem>();

        // Time
        group.AddExistingSystem<LifetimeSystem>();
        group.AddExistingSystem<SlowMotionSystem>();
        group.AddExistingSystem<FrameRateAnalyticsSystem>();

        // Clearing up
        group.AddExistingSystem<BuffsCleanupSystem>();
        // Clearing up stays at the very end, so that everything above can still find what ended in
        // this frame. Buffs and abilities go before the heroes and units, because an ability
        // refers to its owner's entity.
        group.AddExistingSystem<AbilityCleanupSystem>();
        group.AddExistingSystem<HeroesCleanupSystem>();
        group.AddExistingSystem<UnitsCleanupSystem>();
    }
}
