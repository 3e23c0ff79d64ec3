/*
 * Turns a model and the config of a scene object into components on one entity. Each public method
 * covers one side of the unit and writes straight to the world, and none reads what another has
 * set. Many of the components are bare markers: systems select units by whether they are there, so
 * a trait that does not apply adds nothing at all.
 */
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Common;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Units;

/// <summary>Gives a new enemy the components that its row in the table and its object call for.</summary>
readonly struct UnitBuilder(World world, Entity entity, UnitConfig config, AliveUnitModel model)
{
    const float Acceleration = 8;

    /// <summary>
    /// The component carries its own entity so that code handed only a UnitComponent can reach the
    /// unit's other components, and the parent so that UnitChildAliveCheckSystem can match riders
    /// to their carrier.
    /// </summary>
    public void AddIdentity(Entity shootSpot, Entity parent)
    {
        Set(new UnitComponent
        {
            model = model,
            currentSpotEntity = shootSpot,
            parentEntity = parent,
            selfEntity = entity,
            stateMachine = new(entity),
            healthBarUiOffset = config.healthBarUiOffset,
        });
        Set(new GuidProviderComponent { guid = model.Guid });
        Set(new GameObjectComponent { gameObject = config.Object });
        Set(new DamageProviderComponent { damage = model.Damage });
        Set(new HealthProviderComponent { currentHealth = model.CurrentHealth, maxHealth = model.MaxHealth });
        Set(new AimStickComponent { stickDistance = model.Def.aimStickDistance });
        Set(new ViewBoxComponent { boxSize = new Vector3(0.3f, 0.5f, 0) });
    }

    /// <summary>
    /// A null root means a unit that is not tied to a carrier. With a root, position and rotation
    /// are bound to it, and the child marker makes the unit count as a rider.
    /// </summary>
    public void AddMovement(Vector3 position, Quaternion rotation, Transform? root)
    {
        Set(new TransformComponent { transform = config.Transform });
        Set(new PositionComponent { position = position });
        Set(new RotationComponent { rotation = rotation });
        Set(new DesiredSpeedComponent { value = model.Speed });
        Set(new AccelerationComponent { value = Acceleration });
        if (model.RotationSpeed > 0)
            Set(new RotationSpeedComponent { rotationSpeed = model.RotationSpeed });

        // Flyers get a marker instead of a navigation agent; a walker whose config has no agent
        // gets neither.
        Mark<FlyingAgentComponent>(model.IsFlying);
        if (!model.IsFlying && config.navMeshAgent is { } agent)
            world.SetNavigationAgent(entity, agent);

        if (root == null)
            return;
        Set(new PositionConstraintComponent { parent = root });
        Set(new RotationConstraintComponent { parent = root });
        Set(new UnitChildMarker());
    }

    public void AddTraits(Entity shootSpot)
    {
        Mark<UnitConjuredMarker>(model.IsConjured);
        Mark<UnitBossMarker>(model.IsBoss);
        Mark<UnitIsRaidBossMarker>(model.IsRaidBoss);
        Mark<UnitKamikazeMarker>(model.IsKamikaze);
        Mark<UnitSpecialMarker>(model.SpecialBehaviourType != SpecialBehaviourType.None);
        if (model.CanTeleport)
            Set(new UnitCanTeleportMarker { teleportCooldown = model.TeleportCooldown });
        if (model.CanJump)
            Set(new UnitCanJumpMarker { jumpCooldown = model.JumpCooldown });
        if (config.protectionPoint is { } point)
            Set(new ProtectionPointMarker { point = point });
        // The spot entity is itself the dodge zone, if it carries that component.
        if (world.Store<ShootDodgeZoneComponent>().Has(shootSpot))
            Set(new UnitCombatDodgeComponent { dodgeZoneEntity = shootSpot });
    }

    /// <summary>What a unit shows of itself and whether it answers to alarms, which depends on the kind of battle.</summary>
    public void AddAwareness(LocationModel location)
    {
        Mark<UnitCivilianMarker>(model.IsCivilian);
        Mark<UnitHasHealthBarMarker>(model.ShowHealthBar && !location.IsStealthPuzzle);
        Mark<UnitHealthBarVisibleMarker>(model.ShowHealthBar && !location.IsStealthPuzzle);
        // A frame's time is far too small to change float.MaxValue, so the countdown in
        // UnitAimLockImmunitySystem never ends this immunity.
        if (location.IsStealthPuzzle)
            Set(new UnitImmuneToAimLockMarker { duration = float.MaxValue });
        if (location.BeginsUnnoticed)
            Set(new UnitCanBeTriggeredMarker { triggerInAllZones = location.IsStealthPuzzle });
    }

    public void ConfigureWeapon(WeaponModel weapon)
    {
        // The hit mask takes in surfaces besides the hero hit boxes, the detect mask the hit boxes
        // alone. The weapon must not be null, as its delay and shoot type are read.
        Set(new WeaponComponent
        {
            hitMask = GameLayers.HeroHitBox.Mask | GameLayers.Surface,
            detectMask = GameLayers.HeroHitBox,
            projectileSpawnPoint = config.projectileSpawnPoint,
            model = weapon,
            currentDelay = weapon.StartDelay,
        });
        Set(new WeaponExtraFireRateComponent { extraFireRatePercent = model.UnitExtraFireRatePercent });
        // The magazine starts full: a MaxAmmo of 30 gives 30 of 30, and UnitAllowShootCheckSystem
        // begins a reload once less than 1 is left.
        Set(new WeaponAmmoComponent { maxAmmo = model.MaxAmmo, currentAmmo = model.MaxAmmo });
        Mark<WeaponChargeShootMarker>(weapon.ShootType == ShootType.Charge);
        if (config.firingVisual is { } visual)
            Set(new UnitWeaponVisualComponent { firingVisual = visual });
        if (model.CanAttack && config.shotEvent is { } shot)
            Set(new SoundWeaponComponent { shotEvent = shot, shotRoot = config.projectileSpawnPoint });
    }

    void Set<T>(in T component) where T : struct => world.Set(entity, component);

    /// <summary>
    /// A false condition sets nothing and removes nothing, so a marker already on the entity would
    /// stay.
    /// </summary>
    void Mark<T>(bool applies) where T : struct
    {
        if (applies)
            Set(default(T));
    }
}
