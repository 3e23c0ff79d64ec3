/*
 * Each update serves the spawn requests first, then the destroy requests. ProcessSpawn gets a
 * record for the unit by command, has it scaled and calls Spawn, which takes an object from the
 * pool, lets UnitBuilder fill its entity and calls itself through SpawnChildren for each rider.
 * ProcessDestroy gives back what a spawn took: the place at the shoot spot, the record and the
 * pooled object, riders first. The current location must be set before anything is spawned.
 */
using Engine.Hosting;
using Engine.Navigation;
using Game.Domain.Locations;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Game.ECS.Components.Common;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Game.ECS.Scripts;
using Velmora.Pools;

namespace Game.ECS.Systems.Units;

/// <summary>Brings enemies into the world and takes them out again.</summary>
public sealed class UnitsSpawnSystem : SystemBase
{
    const float GroundSearchRadius = 100;

    [Inject] readonly RequestChannel<UnitSpawnRequest> spawnRequests;
    [Inject] readonly RequestChannel<UnitDestroyRequest> destroyRequests;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<GameObjectComponent> gameObjects;
    [Inject] readonly ComponentStore<ShootSpotComponent> shootSpots;
    [Inject] readonly ComponentStore<StealthMissionSpawnSpotComponent> stealthSpots;
    [Inject] readonly ComponentStore<UnitChildRootsComponent> childRoots;
    [Inject] readonly AliveUnitsModel aliveUnitsModel;
    [Inject] readonly WeaponsModel weaponsModel;
    [Inject] readonly LocationsModel locationsModel;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly SceneTree scenes;

    Filter children;

    /// <summary>Enemies come looking at the squad.</summary>
    public static Quaternion FacingSquad => Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);

    public override void OnAwake() => children = World.Filter.With<UnitComponent>().With<UnitChildMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in spawnRequests.Consume())
            ProcessSpawn(request);
        foreach (ref readonly var request in destroyRequests.Consume())
            ProcessDestroy(request.EntityId);
    }

    /// <summary>Builds the entity of an enemy whose record exists and is scaled. With a root it rides there, on its parent.</summary>
    public Entity Spawn(string unitGuid, Quaternion rotation, Vector3 position, bool grounded, Entity shootSpotEntity, Entity parentEntity, Transform? root)
    {
        var model = aliveUnitsModel.GetByGuid(unitGuid);
        // A rider's root decides its position, and no ground is looked for. Flyers keep the given
        // position even when the request asks for ground.
        if (root != null)
            position = root.Position;
        else if (grounded && !model.IsFlying)
            position = OnGround(position);

        var config = GameObjectPool.Instantiate(prefabs.Get(model.Prefab), position, root?.Rotation ?? rotation, root?.Object).Get<UnitConfig>()
            ?? throw new InvalidOperationException($"'{model.Prefab}' has no {nameof(UnitConfig)}");
        var entity = config.entityProvider.Entity;
        var builder = new UnitBuilder(World, entity, config, model);
        builder.AddIdentity(shootSpotEntity, parentEntity);
        builder.AddMovement(position, rotation, root);
        builder.AddTraits(shootSpotEntity);
        // Identity, movement, traits and awareness are added to each unit, a weapon just to those
        // whose weapon key is known.
        builder.AddAwareness(locationsModel.Current!);
        // In a puzzle nobody fights back.
        if (model.WeaponKey != null && !locationsModel.Current!.IsStealthPuzzle && weaponsModel.TryGet(model.WeaponKey, out var weapon))
            builder.ConfigureWeapon(weapon);

        // This entry marks the spot as taken for UnitsGeneratingSystem, which gives ground units
        // empty spots only. Riders are passed an invalid spot and so take up no place of their
        // own.
        if (shootSpots.TryGet(shootSpotEntity, out var spot))
            spot.occupiedEntities.Add(entity);
        // Riders are built before the parent's state machine starts. As Spawn calls itself for
        // them, their own have started by then.
        SpawnChildren(entity, model);
        units.Get(entity).stateMachine.StartSpawn(position);
        return entity;
    }

    void ProcessSpawn(in UnitSpawnRequest request)
    {
        // Without a record there is nothing to build or give back, so the request ends here.
        if (World.Execute(new SpawnUnitCommand(request.Key, Root: null), default(string)) is not { } guid)
            return;
        World.Execute(new SetupLocationUnitScalingCommand(guid));
        Entity unit;
        try
        {
            unit = Spawn(guid, request.Rotation, request.Position, request.Grounded, request.ShootSpotEntity, Entity.Invalid, root: null);
        }
        catch
        {
            // The battle ends only when all its enemies have fallen, so one that can't be built counts as fallen.
            World.Execute(new UpdateLocationCountersCommand(guid));
            // The record is given back after the counters command, which gets the same guid. The
            // exception then goes on, so the failure is not hidden.
            World.Execute(new ReturnUnitCommand(guid));
            throw;
        }
        // A request without a stealth spot leaves the unit with neither a patrol nor a field of
        // view from here.
        if (stealthSpots.TryGet(request.StealthMissionSpawnSpot, out var spot))
            SendOnRound(unit, spot);
    }

    void SendOnRound(Entity unit, in StealthMissionSpawnSpotComponent spot)
    {
        World.Set(unit, new PatrolComponent { patrolPointsConfig = spot.patrolPointConfigs });
        World.Set(unit, new PatrolZoneComponent { zoneNumber = spot.pointNumber });
        // The patrol is set for any unit from such a spot, but sight is added in stealth locations
        // alone. The first check waits for BlindTime, so a unit does not notice heroes the moment
        // it appears.
        if (locationsModel.Current!.IsStealth)
            World.Set(unit, new UnitFieldOfViewComponent
            {
                radius = spot.heroDetectRadius,
                angle = spot.heroDetectAngle,
                delayBeforeCheck = UnitFieldOfViewComponent.BlindTime,
                pointOfView = gameObjects.Get(unit).gameObject.Get<UnitConfig>()!.pointOfView,
                blockingMask = GameLayers.EnemyHitBox.Mask | GameLayers.Surface | Layer.Default | GameLayers.Destructible,
            });
    }

    /// <summary>
    /// Looks on the first tracked surface within 100 of the position. With no surface, or no point
    /// in reach, the position comes back unchanged.
    /// </summary>
    Vector3 OnGround(Vector3 position) =>
        scenes.Track<NavigationSurface>() is [var surface, ..] && surface.Mesh.Sample(position, GroundSearchRadius, out var nearest) ? nearest : position;

    void SpawnChildren(Entity parent, AliveUnitModel model)
    {
        // Each child record names a root, which is looked up among the roots of the parent's
        // entity. This has to run after the parent's object and entity exist.
        foreach (var guid in model.ChildGuids)
            if (childRoots.Get(parent).roots?.GetValueOrDefault(aliveUnitsModel.GetByGuid(guid).Root!) is { } root)
            {
                // The parent's scaling command was given the parent's guid, so each child needs
                // its own before Spawn.
                World.Execute(new SetupLocationUnitScalingCommand(guid));
                Spawn(guid, FacingSquad, root.Position, grounded: false, Entity.Invalid, parent, root);
            }
            else
            {
                Log.Error($"Invalid child unit root key: {model.Prefab}");
                // No entity will stand for this record, so ProcessDestroy could not return it
                // later.
                World.Execute(new ReturnUnitCommand(guid));
            }
    }

    void ProcessDestroy(Entity entity)
    {
        if (!units.TryGet(entity, out var unit))
            return;
        // A rider that stayed on the object would come back with the next enemy of this kind.
        foreach (var child in children)
            if (units.Get(child).parentEntity == entity)
                ProcessDestroy(child);

        // The spot is freed here; if the entry stayed, no ground unit would be sent to it again.
        if (shootSpots.TryGet(unit.currentSpotEntity, out var spot))
            spot.occupiedEntities.Remove(entity);
        World.Execute(new ReturnUnitCommand(unit.model.Guid));
        // The object goes last. Riders hang under it and are handed back by the loop above, and
        // their own riders before them.
        GameObjectPool.Destroy(gameObjects.Get(entity).gameObject);
    }
}
