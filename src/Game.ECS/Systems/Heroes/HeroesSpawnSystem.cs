using Engine.Hosting;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Weapons;
using Game.ECS.Requests.Heroes;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Heroes;

/// Puts heroes and their barricades into the street.
public sealed class HeroesSpawnSystem : SystemBase
{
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
        var config = made.Get<HeroConfig>()!;
        var hero = made.Get<EntityProvider>()!.Entity;

        Give(hero, new HeroComponent { model = model, stateMachine = new(hero, World), selfEntity = hero });
        GiveBody(hero, config);
        GiveStats(hero, model);
        GiveSight(hero, config, point);
        ProcessWeapon(hero, model, config);
        GiveControl(hero, model.IsSelected);

        config.barricadeRoot.Place(place.Position + point.barricadeOffsetPosition, place.Rotation);
        if (!point.withoutBarricade)
            GiveBarricade(hero, prefabCache.Get(model.BarricadePrefab).Instantiate(config.barricadeRoot.Object));

        World.Store<HeroComponent>().Get(hero).stateMachine.StartCover();
    }

    void GiveBody(Entity hero, HeroConfig config)
    {
        Give(hero, new PositionComponent { position = config.Transform.Position });
        Give(hero, new RotationComponent { rotation = config.Transform.Rotation });
        Give(hero, new TransformComponent { transform = config.Transform });
        Give(hero, new GameObjectComponent { gameObject = config.Object });
        Give(hero, new HeroSkinRootsComponent { bodyRoot = config.bodySkinRoot, weaponRoot = config.weaponSkinRoot });
        Give<HeroVisibleMarker>(hero);
    }

    void GiveStats(Entity hero, HeroModel model)
    {
        Give(hero, new GuidProviderComponent { guid = model.Guid });
        Give(hero, new DamageProviderComponent { damage = model.Damage });
        Give(hero, new HealthProviderComponent { currentHealth = model.CurrentHealth, maxHealth = model.MaxHealth });
        if (locationsModel.Current is { EnergyMultiplier: > 0 } location)
            Give(hero, new HeroEnergyGainMarker { energyMultiplier = location.EnergyMultiplier });
    }

    void GiveSight(Entity hero, HeroConfig config, HeroSpawnPointConfig point)
    {
        Give(hero, new HeroCameraComponent
        {
            aimCamera = config.aimCamera,
            coverCamera = config.coverCamera,
            aimCameraRoot = config.aimCameraRoot,
            autoAimCamera = config.autoAimCamera,
            rotationRangeX = point.rotationRangeX,
            rotationRangeY = point.rotationRangeY,
        });
        Give(hero, new AimTargetComponent { targetPosition = config.aimTarget.Position, visualTargetPosition = config.aimTarget.Position });
        Give(hero, new HeroAimFromInputComponent { screenPosition = new Vector3(PortraitColumn.Size / 2, 0) });
    }

    void ProcessWeapon(Entity hero, HeroModel model, HeroConfig config)
    {
        var weapon = model.Weapon;
        var targets = GameLayers.EnemyHitBox.Mask | GameLayers.Destructible;
        Give(hero, new WeaponComponent
        {
            hitMask = targets | Layer.Default | GameLayers.Surface,
            detectMask = targets,
            projectileSpawnPoint = config.projectileSpawnPoint,
            model = weapon,
        });
        Give(hero, new WeaponAmmoComponent { maxAmmo = model.MaxAmmo, currentAmmo = model.MaxAmmo });
        Give<WeaponExtraFireRateComponent>(hero);

        if (weapon.ShakingAmplitude > 0)
            Give(hero, new WeaponHasShakingMarker { amplitude = weapon.ShakingAmplitude, easeSpeed = weapon.ShakingEaseSpeed });
        if (weapon.ShootType == ShootType.Charge)
            Give<WeaponChargeShootMarker>(hero);
    }

    void GiveControl(Entity hero, bool isSelected)
    {
        Give<InputComponent>(hero);
        if (isSelected)
        {
            Give<HeroSelectedMarker>(hero);
            Give<HeroActiveMarker>(hero);
        }
        else
            Give<SoundOwnerMuteMarker>(hero);
    }

    void GiveBarricade(Entity hero, SceneObject barricade)
    {
        var config = barricade.Get<BarricadeConfig>()!;
        Give(hero, new HeroBarricadeComponent
        {
            root = barricade.Transform,
            states = config.states,
            shieldAppearEffect = config.shieldAppearEffect,
            shieldDestroyEffect = config.shieldDestroyEffect,
            shieldVisual = config.shieldVisual,
            invincibleVisual = config.invincibleVisual,
        });
    }

    void Give<T>(Entity hero, in T component = default) where T : struct => World.Store<T>().Set(hero, component);
}
