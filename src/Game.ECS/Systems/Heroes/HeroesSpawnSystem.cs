/*
 * Turns each spawn request into a hero in the active scene, with an entity that carries the hero's
 * components. Spawn makes the prefab and then calls one helper for each group of components: body,
 * stats, sight, weapon, control and way. The current location decides on energy, puzzle sight and
 * stealth, while the spawn point decides on the cover camera, the barricade and the first state.
 * The state machine is created with the hero component but started only at the end, when the other
 * components are in place. HeroesTeamStartSpawnSystem publishes such requests when a battle
 * begins.
 */
using Engine.Hosting;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Weapons;
using Game.ECS.Requests.Heroes;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Heroes;

/// <summary>Puts heroes and their barricades into the street.</summary>
public sealed class HeroesSpawnSystem : SystemBase
{
    const float Acceleration = 4;
    const float RotationSpeed = 20;

    [Inject] readonly RequestChannel<HeroSpawnRequest> spawns;
    [Inject] readonly PrefabCache prefabCache;
    [Inject] readonly SceneTree scenes;
    [Inject] readonly HeroesModel heroesModel;
    [Inject] readonly LocationsModel locationsModel;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in spawns.Consume())
            Spawn(heroesModel.GetByGuid(request.Guid), request.Point);
    }

    void Spawn(HeroModel model, HeroSpawnPointConfig point)
    {
        var place = point.Transform;
        var made = prefabCache.Get(model.Prefab).Instantiate(place.Position, place.Rotation, scenes.ActiveScene);
        // The prefab must carry both a HeroConfig and an EntityProvider, since nothing below copes
        // with their absence.
        var config = made.Get<HeroConfig>()!;
        var hero = made.Get<EntityProvider>()!.Entity;

        World.Set(hero, new HeroComponent { model = model, stateMachine = new(hero, World), selfEntity = hero });
        GiveBody(hero, config);
        GiveStats(hero, model);
        GiveSight(hero, config, point);
        ProcessWeapon(hero, model, config);
        // HeroesTeamStartSpawnSystem settles which model is selected before it publishes its
        // requests, so the flag can be read here.
        GiveControl(hero, model.IsSelected);
        GiveWay(hero, config, World.FilterSingleton<LocationComponent>().Instance.heroPatrolPointsConfig);
        if (locationsModel.Current is { BeginsUnnoticed: true })
            Hide(hero);

        // The offset is added along the axes of the world and does not turn with the spawn point:
        // (1, 0, 0) shifts the root along world X whatever the rotation. The root is placed before
        // the barricade is made, because the barricade hangs on it.
        config.barricadeRoot.Place(place.Position + point.barricadeOffsetPosition, place.Rotation);
        if (!point.withoutBarricade)
            GiveBarricade(hero, prefabCache.Get(model.BarricadePrefab).Instantiate(config.barricadeRoot.Object));

        // Fetched by reference, so that the start acts on the machine in the store and not on a
        // copy.
        ref var machine = ref World.Store<HeroComponent>().Get(hero).stateMachine;
        if (point.initialStateBehaviour == InitialStateBehaviour.MoveToPatrolPoint)
            machine.StartPatrolMove(targetZoneNumber: 1);
        else
            machine.StartCover();
    }

    void GiveBody(Entity hero, HeroConfig config)
    {
        World.Set(hero, new PositionComponent { position = config.Transform.Position });
        World.Set(hero, new RotationComponent { rotation = config.Transform.Rotation });
        World.Set(hero, new TransformComponent { transform = config.Transform });
        World.Set(hero, new GameObjectComponent { gameObject = config.Object });
        World.Set(hero, new HeroSkinRootsComponent { bodyRoot = config.bodySkinRoot, weaponRoot = config.weaponSkinRoot });
        World.Set(hero, new HeroHighlightComponent { ring = config.steeredRing });
        World.Set<HeroVisibleMarker>(hero);
    }

    void GiveStats(Entity hero, HeroModel model)
    {
        World.Set(hero, new GuidProviderComponent { guid = model.Guid });
        World.Set(hero, new DamageProviderComponent { damage = model.Damage });
        World.Set(hero, new HealthProviderComponent { currentHealth = model.CurrentHealth, maxHealth = model.MaxHealth });
        // Without a current location, or with a multiplier of zero or less, the hero gets no
        // marker. HeroShotHitOnUnitDamageSystem reads the multiplier from it for each hit.
        if (locationsModel.Current is { EnergyMultiplier: > 0 } location)
            World.Set(hero, new HeroEnergyGainMarker { energyMultiplier = location.EnergyMultiplier });
    }

    void GiveSight(Entity hero, HeroConfig config, HeroSpawnPointConfig point)
    {
        var (aimCamera, autoAimCamera) = (config.aimCamera, config.autoAimCamera);
        // In a stealth puzzle the zoom camera stands in for both the aim and the auto-aim camera,
        // so both ways of aiming share one view.
        if (locationsModel.Current is { IsStealthPuzzle: true })
        {
            World.Set<HeroAimOnToggleMarker>(hero);
            World.Set<HeroBreathComponent>(hero);
            config.aimCameraRoot.LocalPosition = config.cameraRootPuzzleOffset;
            (aimCamera, autoAimCamera) = (config.zoomCamera, config.zoomCamera.Object.Get<Engine.Cameras.Camera>()!);
        }
        // A cover camera of the spawn point takes precedence, so the hero's own is switched off.
        // Its Camera is still read below as the cover sight.
        if (point.coverCamera != null)
            config.coverCamera.Object.Active = false;

        World.Set(hero, new HeroCameraComponent
        {
            aimCamera = aimCamera,
            coverCamera = point.coverCamera ?? config.coverCamera,
            followCamera = config.followCamera,
            aimCameraRoot = config.aimCameraRoot,
            autoAimCamera = autoAimCamera,
            coverSight = config.coverCamera.Object.Get<Engine.Cameras.Camera>()!,
            rotationRangeX = point.rotationRangeX,
            rotationRangeY = point.rotationRangeY,
        });
        // Both targets start at the same point, so the visible aim has no way to catch up at
        // first.
        World.Set(hero, new AimTargetComponent { targetPosition = config.aimTarget.Position, visualTargetPosition = config.aimTarget.Position });
        // The aim starts in the middle of the portrait column.
        World.Set(hero, new HeroAimFromInputComponent { screenPosition = new Vector3(PortraitColumn.Size / 2, 0) });
    }

    void ProcessWeapon(Entity hero, HeroModel model, HeroConfig config)
    {
        var weapon = model.Weapon;
        // These layers make up the whole detect mask. The hit mask adds the default and surface
        // layers, so a shot can hit things there that are not detected as targets.
        var targets = GameLayers.EnemyHitBox.Mask | GameLayers.Destructible;
        World.Set(hero, new WeaponComponent
        {
            hitMask = targets | Layer.Default | GameLayers.Surface,
            detectMask = targets,
            projectileSpawnPoint = config.projectileSpawnPoint,
            model = weapon,
        });
        // The hero starts with a full magazine.
        World.Set(hero, new WeaponAmmoComponent { maxAmmo = model.MaxAmmo, currentAmmo = model.MaxAmmo });
        World.Set<WeaponExtraFireRateComponent>(hero);

        if (weapon.ShakingAmplitude > 0)
            World.Set(hero, new WeaponHasShakingMarker { amplitude = weapon.ShakingAmplitude, easeSpeed = weapon.ShakingEaseSpeed });
        if (weapon.ShootType == ShootType.Charge)
            World.Set<WeaponChargeShootMarker>(hero);
    }

    /// <summary>
    /// Every hero can take input, but only the selected one starts active and unmuted.
    /// HeroTransitionSystem keeps the same pairing later: selecting a hero takes the mute marker
    /// off, and unselecting puts it on.
    /// </summary>
    void GiveControl(Entity hero, bool isSelected)
    {
        World.Set<InputComponent>(hero);
        if (isSelected)
        {
            World.Set<HeroSelectedMarker>(hero);
            World.Set<HeroActiveMarker>(hero);
        }
        else
            World.Set<SoundOwnerMuteMarker>(hero);
    }

    void GiveWay(Entity hero, HeroConfig config, PatrolPointConfig[] points)
    {
        // In a location without patrol points the hero gets none of the components for moving, not
        // even the navigation agent.
        if (points.Length == 0)
            return;
        World.Set(hero, new PatrolComponent { patrolPointsConfig = points });
        World.Set<PatrolZoneComponent>(hero);
        World.Set(hero, new RailwayCameraTrackPoint { transform = config.railwayCameraTrackPoint });
        World.Set(hero, new AccelerationComponent { value = Acceleration });
        World.Set(hero, new RotationSpeedComponent { rotationSpeed = RotationSpeed });
        // The agent is optional in the prefab, and a hero without one still gets the patrol
        // components.
        if (config.navMeshAgent is { } agent)
            World.SetNavigationAgent(hero, agent);
    }

    // Hidden heroes never miss: they have the time to aim.
    void Hide(Entity hero)
    {
        World.Set<HeroInStealthMarker>(hero);
        World.Set<WeaponNoMissMarker>(hero);
    }

    /// <summary>
    /// The component goes on the hero's entity and not on one of the barricade, so a hero who was
    /// spawned without a barricade lacks it.
    /// </summary>
    void GiveBarricade(Entity hero, SceneObject barricade)
    {
        var config = barricade.Get<BarricadeConfig>()!;
        World.Set(hero, new HeroBarricadeComponent
        {
            root = barricade.Transform,
            states = config.states,
            shieldAppearEffect = config.shieldAppearEffect,
            shieldDestroyEffect = config.shieldDestroyEffect,
            shieldVisual = config.shieldVisual,
            invincibleVisual = config.invincibleVisual,
        });
    }
}
