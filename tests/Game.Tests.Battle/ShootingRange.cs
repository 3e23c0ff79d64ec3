/*
 * Fires weapons at dummies and walls in an otherwise empty scene and records the outcome for
 * tests. The constructor loads the scene and gathers a chosen set of the world's systems into a
 * group of its own. Shooter, Dummy and Wall fill the scene, Pull sets an aim and a trigger on a
 * shooter, and Run or Step lets time pass. Results arrive in Step, which adds to Rounds and moves
 * damage requests into Hits, so both stay as they were until it is called. Dispose ends the game
 * and fails the test if errors were recorded.
 */
using System.Numerics;
using Engine.Ecs;
using Engine.Physics;
using Engine.Scenes;
using Game.Domain.Weapons;
using Game.ECS;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Common;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Units;
using Game.ECS.Scripts;
using Game.ECS.Systems.Destructibles;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.Locations;
using Game.ECS.Systems.Projectiles;
using Game.ECS.Systems.Weapons;
using Velmora.Ecs;

namespace Game.Tests.Battle;

/// <summary>The real weapons in an empty scene: nobody moves or shoots back, and every hit is written down.</summary>
sealed class ShootingRange : IDisposable
{
    public const int Damage = 100;

    /// <summary>
    /// The constructor looks these types up in the world one by one and adds them to the group in
    /// this order, so each needs an existing instance there.
    /// </summary>
    static readonly Type[] Systems =
    [
        typeof(ProjectileBounceSystem), typeof(ProjectileCheckReachedSystem), typeof(ProjectileMoveSystem), typeof(ProjectileSpeedSystem),
        typeof(ProjectileSpawnSystem), typeof(ProjectilesDisposeSystem),
        typeof(WarmUpSystem), typeof(WeaponAmmoCheckSystem), typeof(WeaponSystem), typeof(WeaponDelaySystem), typeof(WeaponChargeSystem),
        typeof(WeaponShotSystem), typeof(WeaponRecoilSystem),
        typeof(DestructibleSpawnSystem), typeof(DestructiblesDamageSystem), typeof(DestructibleProjectileOnDestroySystem), typeof(DestructibleDestroySystem),
        typeof(DestructibleExplodeOnDestroySystem), typeof(DestructibleInvulnerabilitySystem), typeof(TimedEffectsSystem), typeof(TimedRayEffectsSystem),
    ];

    readonly SystemsGroup group;
    readonly SceneObject ground;

    public ShootingRange()
    {
        ground = Game.Host.Scenes.Load(Game.Host.Assets, "scenes/Empty");
        group = World.CreateGroup();
        foreach (var system in Systems)
            group.AddSystem(World.GetExistingSystem(system));
        World.AddGroup(int.MaxValue, group);
    }

    public WholeGame Game { get; } = new();

    public World World => Game.World;

    public List<UnitDamageRequest> Hits { get; } = new(4096);

    public int Rounds { get; private set; }

    /// <summary>Somebody at the origin who looks along +Z, with the finger off the trigger.</summary>
    public Entity Shooter(string weaponKey, int ammo = 1000)
    {
        var shooter = World.CreateEntity();
        var weapon = Game.Get<WeaponsModel>().Get(weaponKey);
        Game.Get<WarmUpSystem>().AddWeapon(weapon, bearers: 1);
        World.Store<WeaponComponent>().Set(shooter, new()
        {
            model = weapon,
            hitMask = GameLayers.EnemyHitBox.Mask | GameLayers.Destructible | Layer.Default,
            projectileSpawnPoint = new SceneObject("Muzzle", ground).Transform,
        });
        World.Store<WeaponAmmoComponent>().Set(shooter, new() { maxAmmo = ammo, currentAmmo = ammo });
        World.Store<DamageProviderComponent>().Set(shooter, new() { damage = Damage });
        return shooter;
    }

    /// <summary>
    /// Nothing is fired here: the aim and the trigger wait on the entity for the systems, so a Step
    /// or Run has to follow.
    /// </summary>
    public void Pull(Entity shooter, Vector3 at)
    {
        World.Store<AimTargetDetectedMarker>().Set(shooter, new() { aimTargetPosition = at });
        World.Store<WeaponTriggerMarker>().Add(shooter);
    }

    /// <summary>An enemy of two balls: the body, and a critical one inside it.</summary>
    public Entity Dummy(Vector3 place, float radius = 0.6f)
    {
        var dummy = new SceneObject("Dummy", ground);
        dummy.Transform.Position = place;
        var provider = dummy.Add<EntityProvider>();
        // Both balls share a centre, and the critical one has nine tenths of the radius: for 0.6
        // it is 0.54, which leaves a shell of 0.06 that belongs to the body alone. Both boxes name
        // the same provider, so either leads to the same entity.
        foreach (var isCritical in (bool[])[false, true])
        {
            var box = new SceneObject("Hit Box", dummy) { Layer = GameLayers.EnemyHitBox };
            box.Add(new Collider { Shape = ColliderShape.Sphere, Radius = isCritical ? radius * 0.9f : radius });
            box.Add(new HitBox { entityProvider = provider, isCritical = isCritical });
        }
        World.Store<UnitComponent>().Add(provider.Entity);
        World.Store<PositionComponent>().Set(provider.Entity, new() { position = place });
        World.Store<TransformComponent>().Set(provider.Entity, new() { transform = dummy.Transform });
        return provider.Entity;
    }

    /// <summary>
    /// The wall is 0.2 thick around z, so for z = 10 its near face is at 9.9.
    /// </summary>
    public void Wall(float z) => new SceneObject("Wall", ground).Add(new Collider { Size = new Vector3(20, 20, 0.2f), Centre = new Vector3(0, 0, z) });

    public void Run(float seconds, int framesPerSecond = 60)
    {
        // Rounding makes whole frames out of a float product: half a second at 60 gives 30 steps,
        // 0.01 s gives one, and 0.005 s gives none.
        for (var frames = MathF.Round(seconds * framesPerSecond); frames > 0; frames--)
            Step(1f / framesPerSecond);
    }

    public void Step(float seconds = 1 / 60f)
    {
        // The world goes first and the counting last, so requests made during this update are
        // collected in the same step.
        World.Update(seconds);
        Game.Host.Scenes.Update(seconds);
        Game.Host.Scenes.LateUpdate(seconds);
        Rounds += World.Events<WeaponRoundEvent>().Current.Length;
        foreach (var hit in World.Requests<UnitDamageRequest>().Consume())
            Hits.Add(hit);
    }

    /// <summary>As when a battle is abandoned.</summary>
    public void Leave() => World.RemoveGroup(group);

    public int Count<T>() where T : struct => World.Filter.With<T>().Build().Count;

    public void Dispose()
    {
        // The errors are checked after the game has been disposed, so the check comes last of all.
        Game.Dispose();
        Xunit.Assert.Empty(Game.Errors);
    }
}
